using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Answers whatever has opened: takes what is given, and now and then what is offered; the rest is left by the back key.</summary>
internal sealed class AnswerScreens(Newcomer player) : Plan(player)
{
    /// <summary>Seconds that a screen takes to open or to leave.</summary>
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
        // Some questions want an answer.
        if (Perception.OpenScreen == screen)
            _ = screen.GetAllInChildren<Button>().Exists(Controls.Click);
    }
}
