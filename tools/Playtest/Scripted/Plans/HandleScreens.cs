/*
 * Deals with one open screen per run. It waits out the opening animation, tries to accept
 * something by caption, and otherwise leaves the screen. Paid-for-by-video and trip offers share
 * the player's cooldowns with other plans, so accepting one here also delays it there.
 */
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>
/// Handles an open screen: accepts free rewards, accepts offers that are off cooldown, and closes anything else with Escape.
/// </summary>
internal sealed class HandleScreens(ScriptedPlayer player) : Plan(player)
{
    /// <summary>Duration of a screen's opening or closing animation.</summary>
    private const double TransitionSeconds = 0.8;

    private static readonly string[] freeRewardCaptions = ["GET FREE LOOT", "Welcome aboard!"];
    private static readonly string[] videoOfferCaptions = ["GET LOOT", "Cheers!", "x3", "Sell for double"];

    public override bool TryRun()
    {
        // Hut menus are left open for VisitHuts, which reads and buys from them.
        if (Perception.OpenScreen is not { } screen || screen is UIHutScreen)
            return false;
        Activity = screen.GetType().Name;
        Log.AddMilestone($"screen {Activity}");
        Controls.Wait(TransitionSeconds);
        if (!Accept(screen))
            Leave(screen);
        // A different screen taking this one's place also ends the wait; the next run handles it.
        Controls.WaitUntil(() => Perception.OpenScreen != screen, 8);
        Controls.Wait(TransitionSeconds);
        return true;
    }

    /// <summary>
    /// The first successful click ends the chain. "Collect" is free only on a quest reward screen;
    /// elsewhere it counts as a video and needs that cooldown.
    /// </summary>
    private bool Accept(UIBaseScreen screen) =>
        Array.Exists(freeRewardCaptions, Controls.Click)
        || (screen is UIQuestRewardScreen && Controls.Click("Collect"))
        || TryAcceptOffer(OptionalActivity.BonusIslandTrip, "Set sail")
        || Array.Exists(videoOfferCaptions, caption => TryAcceptOffer(OptionalActivity.RewardedVideo, caption))
        || TryAcceptOffer(OptionalActivity.RewardedVideo, "Collect");

    private bool TryAcceptOffer(OptionalActivity activity, string caption)
    {
        // A failed click returns before MarkDone, so it does not use up the cooldown.
        if (!Cooldowns.IsReady(activity) || !Controls.Click(caption))
            return false;
        Cooldowns.MarkDone(activity);
        return true;
    }

    private void Leave(UIBaseScreen screen)
    {
        Controls.PressKey(Key.Escape);
        Controls.Wait(TransitionSeconds);
        // Some dialogs close only by a button.
        if (Perception.OpenScreen == screen)
            _ = screen.GetAllInChildren<Button>().Exists(Controls.Click);
    }
}
