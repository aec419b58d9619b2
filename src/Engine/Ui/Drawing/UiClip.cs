using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A clip rectangle in pixels from the upper left, with the index of the same clip in the previous step, or -1.</summary>
internal readonly record struct UiClip(Vector2 Min, Vector2 Max, int PreviousIndex);
