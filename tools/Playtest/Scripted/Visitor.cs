using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A quest character and the state of its quest.</summary>
/// <param name="Place">The position of its interaction point.</param>
/// <param name="Wish">The goods that were asked for, if any.</param>
internal sealed record Visitor(string Quest, Vector3 Place, VisitorState Mood, string? Wish);
