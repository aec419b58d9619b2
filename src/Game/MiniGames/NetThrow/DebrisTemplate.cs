/// <summary>Builds a <see cref="NetDebris"/> of a known kind.</summary>
public sealed record DebrisTemplate(DebrisType type, Template Template);
