using Driftrow.Engine;

namespace Driftrow.StandIns.Ads;

/// <summary>An ad that covers the screen, as a view shows it. It can be closed at any time; only its end earns a reward.</summary>
public sealed class FullscreenAd(bool isRewarded)
{
    /// <summary>Seconds until it has been watched.</summary>
    public const double Length = 5;

    private readonly double end = Clock.Realtime + Length;

    public event Action? Watched;

    public event Action? Clicked;

    /// <summary>Raised once, when the ad is to disappear.</summary>
    public event Action? Closed;

    public bool IsRewarded { get; } = isRewarded;

    public bool IsWatched { get; private set; }

    public bool IsClosed { get; private set; }

    public double SecondsLeft => IsWatched ? 0 : Math.Max(0, end - Clock.Realtime);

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
