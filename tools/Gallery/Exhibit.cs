namespace Driftrow.Gallery;

/// <summary>Something that can be shown.</summary>
/// <param name="Build">Puts it into the running host's scene.</param>
/// <param name="Seconds">A picture is taken no sooner.</param>
internal sealed record Exhibit(ExhibitKind Kind, string Name, Action Build, double Seconds = 0);
