using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Plays each mini-game of a raft once: walks into its zone, chooses it, plays by the pointer and collects.</summary>
internal sealed class PlayMinigames(ScriptedPlayer player) : Plan(player)
{
    private const double GameTimeoutSeconds = 240;

    /// <summary>How many buttons of each zone's menu have been tried.</summary>
    private readonly Dictionary<TriggerMinigameMenu, int> tried = [];
    private readonly RetryBackoff backoff = new();

    public override bool TryRun()
    {
        var zone = Scenes
            .FindAll<TriggerMinigameMenu>()
            .Find(zone => tried.GetValueOrDefault(zone) < zone.minigameIDs.Count && !backoff.IsBlocked(zone.Transform.Position));
        if (zone == null)
            return false;

        var position = zone.Transform.Position;
        if (!OpenMenu(position))
        {
            backoff.Add(position);
            return Perception.OpenScreen != null;
        }

        var index = tried.GetValueOrDefault(zone);
        tried[zone] = index + 1;
        var button = UIMinigameActivationScreen.instance!.activationButtons[index].Get<Button>()!;

        // A game that is cooling down shows its waiting time, and is not worth a video.
        if (!ScreenText.TextOf(button).Contains(" min", StringComparison.Ordinal) && Controls.Click(button))
            Play(zone.minigameIDs[index]);
        StepAwayFrom(position);
        return true;
    }

    private bool OpenMenu(Vector3 position)
    {
        if (Vector3.Distance(position, Perception.PlayerPosition) < 2)
            StepAwayFrom(position);
        var routes = Perception.Routes;
        var (cell, length) = routes.FindShortest(position, 0.4f);
        if (float.IsInfinity(length) || !Controls.Walk(routes.PathTo(cell)))
            return false;
        Controls.WaitUntil(() => Perception.OpenScreen != null, 1.5);
        Controls.Wait(0.4);
        return Perception.OpenScreen is UIMinigameActivationScreen;
    }

    private void Play(RaftMinigame.ID id)
    {
        if (!GameManager.isMinigameActive)
            return;
        Activity = "Mini-game";
        Controls.Wait(0.5);
        for (var end = Clock.Time + GameTimeoutSeconds; GameManager.isMinigameActive; )
        {
            if (Clock.Time > end)
                throw new StuckException($"The mini-game {id} does not end. The screen reads:\n{Perception.Text}");
            if (Controls.Click("Collect") || Controls.Click("Speed 30 s"))
                Controls.Wait(1);
            else
                MakeGesture(id);
        }

        Log.AddMilestone($"mini-game {id}");
    }

    /// <summary>Makes one gesture for the game's current phase.</summary>
    private void MakeGesture(RaftMinigame.ID id)
    {
        switch (id)
        {
            case RaftMinigame.ID.FISHING or RaftMinigame.ID.FISHING_2 or RaftMinigame.ID.DIVING or RaftMinigame.ID.DIVING_2:
                // A one-second hold stops the meter in the middle; later drags steer from side to side.
                Controls.Drag(new Vector2(0.27f, 0), 1);
                Controls.Drag(new Vector2(-0.27f, 0), 1);
                break;
            default:
                Controls.FollowInstruction();
                break;
        }
    }
}
