namespace Norvella.Advertisements.Events;

/// <summary>An interstitial or a rewarded video is about to cover the screen.</summary>
public sealed class FullscreenAdShownEvent : IAdEvent;
