using Driftrow.Content.Interface;
using Driftrow.Engine;
using KyrraSDK;

namespace Driftrow.Playtest.Restless;

/// <summary>Runs the <see cref="ScreenChecks"/> throughout one start of the app, so also in the middle of a long action.</summary>
/// <param name="report">Receives each fault.</param>
internal sealed class ScreenWatcher(Action<string> report) : IHostService
{
    private const int FramesApart = 5;

    private string? lastProblem;
    private KyrraUIOnboardPrompt? bubble;
    private bool isBubbleUnseen;

    void IHostService.OnFrameEnd()
    {
        if (Player.instance == null)
            return;
        WatchBubble();
        if (Clock.Frame % FramesApart != 0)
            return;
        // A state that lasts for a frame, while one feature hands over to the next, is no fault.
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

    /// <summary>The bubble is shown once for each installation, so it must not be used up behind a screen.</summary>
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
