/*
 * Plays the mascot's incentive animation at intervals and tells subscribers each time.
 * OnAvatarLoaded receives the animator that KyrraUIAvatar announces and starts Poll on it, and
 * Poll then checks the dashboard once a second. Each wave overwrites the dashboard's lastOpenTime,
 * so the two components share that value.
 */
using System.Collections;

namespace KyrraSDK.UI;

/// <summary>Makes the mascot wave periodically while the dashboard stays closed. Attach it to the dashboard's object.</summary>
public sealed class KyrraUIDashboardAvatarController : Component
{
    private const string IncentiveState = "ShowIncentive";

    private static readonly PerHost<Action?> playingIncentive = new();

    /// <summary>Seconds between two waves of the mascot.</summary>
    public float incentiveTime = 60;

    private KyrraUIDashboard dashboard = null!;
    private Routine? poll;
    private Animator? aviAnimator;
    /// <summary>
    /// Stays false until the first live animator arrives, so the "Show" animation plays for that
    /// one and not for its replacements.
    /// </summary>
    private bool firstShow;

    public static event Action? onPlayingIncentive
    {
        add => playingIncentive.Value += value;
        remove => playingIncentive.Value -= value;
    }

    public void OnAvatarLoaded(Animator? animator)
    {
        if (!animator.IsAlive())
            return;
        aviAnimator = animator;
        // Poll reads the animator from the field, so an old loop left running would drive the new
        // avatar alongside the new loop.
        StopRoutine(poll);
        if (!firstShow)
            animator.Play("Show", layer: 0);
        firstShow = true;
        poll = StartRoutine(Poll());
    }

    protected override void OnCreated()
    {
        dashboard = Get<KyrraUIDashboard>()!;
        KyrraUIAvatar.onAvatarLoaded += OnAvatarLoaded;
    }

    protected override void OnDestroyed() => KyrraUIAvatar.onAvatarLoaded -= OnAvatarLoaded;

    private IEnumerator Poll()
    {
        while (aviAnimator.IsAlive())
        {
            if (dashboard.timeElapsedSinceOpen >= incentiveTime && aviAnimator.StateOf() != IncentiveState && !dashboard.panel.ActiveSelf)
            {
                aviAnimator.Play(IncentiveState, layer: 0);
                // Counts the wave as an opening, which makes the next one wait for incentiveTime
                // again.
                dashboard.lastOpenTime = (float)Clock.Time;
                Guard.Raise(playingIncentive.Value);
            }

            yield return Wait.Seconds(1);
        }
    }
}
