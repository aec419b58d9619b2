using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A quest character and the state of its quest.</summary>
/// <param name="Position">The position of its interaction point.</param>
/// <param name="RequestedResource">The goods that were asked for, if any.</param>
internal sealed record VisitorInfo(string Quest, Vector3 Position, VisitorState State, string? RequestedResource);
