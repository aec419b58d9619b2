using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Answers whatever has opened: takes what is given, and now and then what is offered; the rest is left by the back key.</summary>
internal sealed class AnswerScreens(Newcomer player) : Plan(player)
{
    /// <summary>Seconds that a screen takes to open or to leave.</summary>
    private const double Movement = 0.8;

    private static readonly string[] gifts = ["GET FREE LOOT", "Welcome aboard!"];
    private static readonly string[] films = ["GET LOOT", "Cheers!", "x3", "Sell for double"];

    public override bool Try()
    {
        if (Eyes.OpenScreen is not { } screen || screen is UIHutScreen) return false;
        Work = screen.GetType().Name;
        Diary.Note($"screen {Work}");
        Hands.Wait(Movement);
        if (!Accept(screen)) Leave(screen);
        Hands.WaitUntil(() => Eyes.OpenScreen != screen, 8);
        Hands.Wait(Movement);
        return true;
    }

    private bool Accept(UIBaseScreen screen) =>
        Array.Exists(gifts, Hands.Click)
        || (screen is UIQuestRewardScreen && Hands.Click("Collect"))
        || Enjoy(Pastime.Trip, "Set sail")
        || Array.Exists(films, film => Enjoy(Pastime.Film, film))
        || Enjoy(Pastime.Film, "Collect");

    private bool Enjoy(Pastime pastime, string offer)
    {
        if (!Mood.Fancies(pastime) || !Hands.Click(offer)) return false;
        Mood.Enjoy(pastime);
        return true;
    }

    private void Leave(UIBaseScreen screen)
    {
        Hands.Strike(Key.Escape);
        Hands.Wait(Movement);
        // Some questions want an answer.
        if (Eyes.OpenScreen == screen) _ = screen.GetAllInChildren<Button>().Exists(Hands.Click);
    }
}
