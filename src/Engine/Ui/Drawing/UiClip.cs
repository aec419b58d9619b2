using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>An area in pixels from the upper left, beyond which the content of an element is hidden.</summary>
internal readonly record struct UiClip(Vector2 Min, Vector2 Max, int Before);
