using Driftrow.Engine;

namespace Driftrow.StandIns.Ads;

/// <summary>The view model of a full-screen ad. It can be closed at any time, but earns a reward only if watched to the end.</summary>
public sealed class FullscreenAd(bool isRewarded)
{
    /// <summary>The time after which the ad counts as watched.</summary>
    public const double DurationSeconds = 5;

    private readonly double endTime = Clock.Realtime + DurationSeconds;

    public event Action? Watched;

    public event Action? Clicked;

    /// <summary>Raised once, when the ad closes.</summary>
    public event Action? Closed;

    public bool IsRewarded { get; } = isRewarded;

    public bool IsWatched { get; private set; }

    public bool IsClosed { get; private set; }

    public double SecondsLeft => IsWatched ? 0 : Math.Max(0, endTime - Clock.Realtime);

    public void Click()
    {
        if (!IsClosed)
            Clicked?.Invoke();
    }

    public void Close()
    {
        if (IsClosed)
            return;
        IsClosed = true;
        Closed?.Invoke();
    }

    internal void EndCountdown()
    {
        if (IsClosed)
            return;
        IsWatched = true;
        Watched?.Invoke();
    }
}
