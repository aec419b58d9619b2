/// <summary>Moves a character in the joystick's direction, relative to the camera.</summary>
internal static class Steering
{
    private const float TurnRate = 15;

    /// <summary>Whether the pointer or a movement key is held down.</summary>
    public static bool IsHeld => Pointer.IsHeld || KeyboardStick.IsPushed;

    /// <summary>Moves the character for one frame; call it while standing too. Releasing the joystick stops it immediately.</summary>
    /// <param name="walker">The character to move and rotate.</param>
    /// <param name="joystick">The joystick that steers it.</param>
    /// <param name="topSpeed">The speed at full deflection.</param>
    public static void Walk(CharacterMover walker, SimpleUIJoystick joystick, float topSpeed)
    {
        var velocity = VelocityOf(joystick.joystickDelta * topSpeed);
        walker.Walk(velocity);
        if (velocity == Vector3.Zero)
            return;
        var targetRotation = Angles.LookRotation(velocity, Vector3.UnitY);
        walker.Transform.Rotation = Quaternion.Slerp(walker.Transform.Rotation, targetRotation, Math.Min(1, Clock.Delta * TurnRate));
    }

    private static Vector3 VelocityOf(Vector2 input)
    {
        if (!IsHeld || Camera.Main is not { } camera)
            return Vector3.Zero;
        return (FlattenDirection(camera.Transform.Forward) * input.Y) + (FlattenDirection(camera.Transform.Right) * input.X);
    }

    private static Vector3 FlattenDirection(Vector3 direction)
    {
        direction.Y = 0;
        return direction.LengthSquared() > 1e-10f ? Vector3.Normalize(direction) : Vector3.Zero;
    }
}
