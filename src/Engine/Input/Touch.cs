using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>One finger as it was in this step. The primary pointer is finger 0.</summary>
/// <param name="Delta">How far it moved since the step before.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);
