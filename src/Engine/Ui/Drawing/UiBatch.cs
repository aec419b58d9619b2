using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A run of rectangles of one kind, and the one texture that pictures among them show.</summary>
/// <param name="IsInWorld">Whether things of the world may hide them.</param>
public readonly record struct UiBatch(UiQuadKind Kind, Texture? Texture, int First, int Count, bool IsInWorld);
