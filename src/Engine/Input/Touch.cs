using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>The state of one finger in this step. The primary pointer is finger 0.</summary>
/// <param name="Delta">The movement since the previous step.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);
