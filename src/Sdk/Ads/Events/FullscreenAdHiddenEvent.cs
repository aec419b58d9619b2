namespace Norvella.Advertisements.Events;

/// <summary>The ad that covered the screen is gone, or never came.</summary>
public sealed class FullscreenAdHiddenEvent : IAdEvent;
