namespace Driftrow.Gallery;

/// <summary>A scene, UI element, model or animation that the gallery can show.</summary>
/// <param name="Build">Builds the entry in the current host's scene.</param>
/// <param name="Seconds">The minimum time to run before a screenshot is taken.</param>
internal sealed record GalleryEntry(GalleryEntryKind Kind, string Name, Action Build, double Seconds = 0);
