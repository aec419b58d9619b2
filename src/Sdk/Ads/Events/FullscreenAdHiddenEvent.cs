namespace Norvella.Advertisements.Events;

/// <summary>A full-screen ad was closed or failed to show.</summary>
public sealed class FullscreenAdHiddenEvent : IAdEvent;
