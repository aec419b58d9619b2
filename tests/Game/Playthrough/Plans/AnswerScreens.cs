using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Answers whatever has opened: takes what is given, and leaves the rest by the back key.</summary>
internal sealed class AnswerScreens(Newcomer player) : Plan(player)
{
    /// <summary>Seconds that a screen takes to open or to leave.</summary>
    private const double Movement = 0.8;

    private static readonly string[] welcome = ["Collect", "GET LOOT", "GET FREE LOOT", "Welcome aboard!"];

    public override bool Try()
    {
        if (Eyes.OpenScreen is not { } screen || screen is UIHutScreen) return false;
        Work = screen.GetType().Name;
        Diary.Note($"screen {Work}");
        Hands.Wait(Movement);
        if (!Array.Exists(welcome, Hands.Click)) Leave(screen);
        Hands.WaitUntil(() => Eyes.OpenScreen != screen, 3);
        Hands.Wait(Movement);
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
