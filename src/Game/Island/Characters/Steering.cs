/// <summary>Walks a character where the joystick points, as the camera sees it.</summary>
internal static class Steering
{
    private const float TurnRate = 15;

    /// <summary>Whether the user's thumb, or a key in its place, is down.</summary>
    public static bool IsHeld => Pointer.IsHeld || KeyboardStick.IsPushed;

    /// <summary>Walks for one frame, also to stand. A released joystick stops at once.</summary>
    /// <param name="walker">Whom to move and turn.</param>
    /// <param name="joystick">What steers it.</param>
    /// <param name="topSpeed">Its speed at a full push.</param>
    public static void Walk(CharacterMover walker, SimpleUIJoystick joystick, float topSpeed)
    {
        var velocity = VelocityOf(joystick.joystickDelta * topSpeed);
        walker.Walk(velocity);
        if (velocity == Vector3.Zero)
            return;
        var wanted = Angles.Looking(velocity, Vector3.UnitY);
        walker.Transform.Rotation = Quaternion.Slerp(walker.Transform.Rotation, wanted, Math.Min(1, Clock.Delta * TurnRate));
    }

    private static Vector3 VelocityOf(Vector2 push)
    {
        if (!IsHeld || Camera.Main is not { } camera)
            return Vector3.Zero;
        return (Flat(camera.Transform.Forward) * push.Y) + (Flat(camera.Transform.Right) * push.X);
    }

    private static Vector3 Flat(Vector3 direction)
    {
        direction.Y = 0;
        return direction.LengthSquared() > 1e-10f ? Vector3.Normalize(direction) : Vector3.Zero;
    }
}
