using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>Somebody with a favour to ask, and a sign above the head that tells how it stands.</summary>
/// <param name="Place">Where one talks.</param>
/// <param name="Wish">The goods that were asked for, if any.</param>
internal sealed record Visitor(string Quest, Vector3 Place, VisitorState Mood, string? Wish);
