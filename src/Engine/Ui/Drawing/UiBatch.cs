using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A range of quads of the same kind and texture, drawn in one call.</summary>
/// <param name="IsInWorld">Whether the quads are depth-tested against the world.</param>
public readonly record struct UiBatch(UiQuadKind Kind, Texture? Texture, int First, int Count, bool IsInWorld);
