using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>
/// Handles an open screen: accepts free rewards, accepts offers that are off cooldown, and closes anything else with Escape.
/// </summary>
internal sealed class AnswerScreens(Newcomer player) : Plan(player)
{
    /// <summary>Duration of a screen's opening or closing animation.</summary>
    private const double Movement = 0.8;

    private static readonly string[] gifts = ["GET FREE LOOT", "Welcome aboard!"];
    private static readonly string[] films = ["GET LOOT", "Cheers!", "x3", "Sell for double"];

    public override bool Try()
    {
        if (Perception.OpenScreen is not { } screen || screen is UIHutScreen)
            return false;
        Work = screen.GetType().Name;
        Diary.Note($"screen {Work}");
        Controls.Wait(Movement);
        if (!Accept(screen))
            Leave(screen);
        Controls.WaitUntil(() => Perception.OpenScreen != screen, 8);
        Controls.Wait(Movement);
        return true;
    }

    private bool Accept(UIBaseScreen screen) =>
        Array.Exists(gifts, Controls.Click)
        || (screen is UIQuestRewardScreen && Controls.Click("Collect"))
        || Enjoy(OptionalActivity.Trip, "Set sail")
        || Array.Exists(films, film => Enjoy(OptionalActivity.Film, film))
        || Enjoy(OptionalActivity.Film, "Collect");

    private bool Enjoy(OptionalActivity pastime, string offer)
    {
        if (!Mood.IsDue(pastime) || !Controls.Click(offer))
            return false;
        Mood.MarkDone(pastime);
        return true;
    }

    private void Leave(UIBaseScreen screen)
    {
        Controls.PressKey(Key.Escape);
        Controls.Wait(Movement);
        // Some dialogs close only by a button.
        if (Perception.OpenScreen == screen)
            _ = screen.GetAllInChildren<Button>().Exists(Controls.Click);
    }
}
