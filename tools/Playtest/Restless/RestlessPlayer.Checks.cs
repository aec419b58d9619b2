using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest.Restless;

// What must hold between the random actions and after them: the game comes to rest, survives a kill and pays for an absence.
public sealed partial class RestlessPlayer
{
    /// <summary>Longer than a trip to the bonus island or any mini-game.</summary>
    private const double ReturnTimeoutSeconds = 240;

    /// <summary>Longer than a tidal wave, a camera movement or a travel screen.</summary>
    private const double SettleSeconds = 4;

    /// <summary>A difference that an event causes, such as a visitor's dialogue, is gone by the last check.</summary>
    private const int ChecksUntilFault = 4;

    private const int ActionsBeforeKill = 12;

    /// <summary>Lets the game come to rest on the raft. Returns what then differs from an untouched game, or null.</summary>
    private string? ComeToRest()
    {
        var problem = "the game does not come to rest";
        var end = PlayedSeconds + ReturnTimeoutSeconds;
        for (var checks = 0; checks < ChecksUntilFault && PlayedSeconds < end; )
        {
            if (ReturnToPlay() is { } blocker)
                return blocker;
            app.Run(SettleSeconds);
            // Something new may have begun meanwhile.
            if (FindPlayBlocker() != null)
                continue;
            if (restChecks.FindProblem() is not { } difference)
                return null;
            problem = $"at rest, {difference}";
            checks++;
        }

        return problem;
    }

    /// <summary>Tries to close all screens and return to the raft. Returns the problem that remains, or null.</summary>
    private string? ReturnToPlay()
    {
        LogAction("return to the game");
        var end = PlayedSeconds + ReturnTimeoutSeconds;
        while ((FindPlayBlocker() ?? FindWalkingProblem()) is { } problem)
        {
            if (PlayedSeconds > end)
                return problem;
            TryToLeave();
        }

        var money = Currencies.money.amount;
        return double.IsFinite(money) && money >= 0 ? null : $"the money is {money}";
    }

    private void TryToLeave()
    {
        PressEscape();
        app.Run(1);
        if (FindPlayBlocker() == null)
            return;
        // Some screens close only by a button.
        if (Press(PressableControls().FindAll(static choice => !OpensScreens(choice.Control))) == null)
            ClickAnywhere();
        if (GameManager.isMinigameActive)
            DragAnywhere();

        // Random gestures cannot finish the cooking game.
        for (var gestures = 0; gestures < 10 && GameManager.isMinigameActive; gestures++)
            DeckGameMoves.FollowInstruction(app);
        app.Run(1.5);
    }

    /// <summary>Whether the control belongs to the HUD or a banner, whose buttons open more screens.</summary>
    private static bool OpensScreens(UiElement control) =>
        control.GetInParents<UIHudScreen>() != null || control.Canvas?.Object.Name == "Web Banner";

    /// <summary>Returns the reason why the player cannot play on the raft now, or null.</summary>
    private string? FindPlayBlocker()
    {
        if (perception.OpenScreen is { } screen)
            return $"{screen} can't be left";
        if (Clock.Scale <= 0)
            return "the clock is paused";
        if (GameManager.isMinigameActive)
            return "the mini-game does not end";
        if (perception.IsOnBonusIsland)
            return "the trip to the bonus island does not end";
        if (Player.instance is not { Object.IsActive: true } player || Math.Abs(player.Transform.Position.Y) > 1.5f)
            return "the player is not on the deck";
        if (CameraFollow.instance?.target != player.Transform || !IsInView(player.Transform.Position))
            return "the camera is not on the player";
        return PressableControls().Exists(static choice => choice.Control is Button && choice.Control.GetInParents<UIHudScreen>() != null)
            ? null
            : "the HUD is not shown";
    }

    private static bool IsInView(Vector3 position) =>
        Camera.Main?.WorldToViewport(position) is { X: > 0.2f and < 0.8f, Y: > 0.2f and < 0.8f, Z: > 5 and < 40 };

    private string? FindWalkingProblem()
    {
        var start = perception.PlayerPosition;
        for (var tries = 0; tries < walkingKeys.Length; tries++)
        {
            controls.StepAside();
            if (Vector3.Distance(start, perception.PlayerPosition) > 0.3f)
                return null;
        }

        return $"the player can't walk at {start}";
    }

    /// <summary>Plays on for a moment, kills the app and checks that the game goes on as it was.</summary>
    private string? PlayUntilKill()
    {
        for (var actions = random.Next(ActionsBeforeKill); actions > 0 && FirstError() == null; actions--)
            DoRandomAction();
        return FirstError() ?? KillAndCompare() ?? ReturnToPlay();
    }

    /// <summary>Kills the app and starts it again. Returns what the player has lost or gained by that, or null.</summary>
    private string? KillAndCompare()
    {
        LogAction("kill the app");
        watcher.Count("kill");
        var before = Holdings.Read();
        // Only what was stored before the kill survives it.
        var store = (MemoryPreferences)app.Host.Platform.Preferences;
        var stored = store.Open();
        app = app.Restart();
        store.Values.Clear();
        foreach (var (name, value) in stored)
            store.Values.Add(name, value);
        Start();
        var after = Holdings.Read();
        return after == before ? null : $"a kill turned {before} into {after}";
    }

    /// <summary>
    /// Returns after an absence, leaves once more for longer, and accepts the offer to sell the warehouses' goods. Returns a fault if not all of them
    /// are paid for.
    /// </summary>
    private string? SellAfterAbsence()
    {
        // Short enough that the warehouses are not full yet, but the offer comes after an hour.
        Restart(TimeSpan.FromHours(1.1));
        if (!app.RunUntil(static () => UIOfflineEarnings.instance is { isVisible: true }, 2))
            return null;
        // The offer adds up the value, and a video must be loaded.
        app.Run(10);
        Minimise(TimeSpan.FromHours(8));
        if (!Press("Sell for double") || !app.RunUntil(static () => ScreenText.Read().Contains("[Claim reward]"), 60))
            return null;
        watcher.Count("sale after an absence");
        var due = 2 * WarehouseBuilding.objects.SelectMany(static hut => hut.inventory.contents).Sum(ValueOf);
        var before = Holdings.Read().Money;
        Press(PressableControls().FindAll(static choice => ScreenText.TextOf(choice.Control) == "Claim reward"));
        // Read it in the same step, since the player may then pay for a tile.
        app.RunUntil(() => Holdings.Read().Money > before, 2);
        var paid = Holdings.Read().Money - before;
        // The game adds the values up in single precision.
        return paid < due * 0.9999 ? $"the warehouses' goods were sold for {paid} instead of {due}" : null;

        static double ValueOf(Inventory.Item item) => item.amount * (double)(ResourceManager.GetData(item.resource)?.value ?? 0);
    }
}
