using Driftrow.Content.Interface;
using Driftrow.Engine;
using KyrraSDK;

namespace Driftrow.Playtest.Restless;

/// <summary>Runs the <see cref="ScreenChecks"/> every few frames of an app session, including during long actions.</summary>
/// <param name="report">Receives each fault.</param>
internal sealed class ScreenWatcher(Action<string> report) : IHostService
{
    private const int CheckIntervalFrames = 5;

    private string? lastProblem;
    private KyrraUIOnboardPrompt? bubble;
    private bool isBubbleUnseen;

    void IHostService.OnFrameEnd()
    {
        if (Player.instance == null)
            return;
        WatchBubble();
        if (Clock.Frame % CheckIntervalFrames != 0)
            return;
        // Report only problems seen in two checks in a row: transitions between features may be inconsistent for a frame.
        var problem = ScreenChecks.FindProblem();
        if (problem != null && problem == lastProblem)
            report(problem);
        lastProblem = problem;
        if (!bubble.IsAlive())
            FindBubble();
    }

    private void FindBubble()
    {
        bubble = Scenes.FindFirst<KyrraUIOnboardPrompt>();
        isBubbleUnseen = bubble is { hasShown: false };
    }

    /// <summary>Reports a fault if the rewards prompt, which appears once per installation, is shown while hidden or covered.</summary>
    private void WatchBubble()
    {
        if (!isBubbleUnseen || bubble.OrNull() is not { hasShown: true } shown)
            return;
        isBubbleUnseen = false;
        var screens = Host.Current.Get<OpenScreens>();
        if (shown.target.IsActive && !screens.AnyCoversGame && !screens.Contains<AdScreen>() && !GameManager.isMinigameActive)
            return;
        report($"the once-only bubble {shown.id} was used up unseen");
    }
}
