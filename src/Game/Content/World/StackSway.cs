namespace Driftrow.Content.World;

/// <summary>Makes a carried stack lean back when its carrier accelerates, and swing when the carrier turns or stops.</summary>
internal sealed class StackSway : Component
{
    private const float Stiffness = 70;
    private const float Damping = 6.5f;

    /// <summary>The angular velocity, in degrees per second, added per unit of change in the carrier's velocity.</summary>
    private const float SwingStrength = 22;

    private const float MaxLean = 20;

    /// <summary>A longer move within one step counts as a teleport and is ignored.</summary>
    private const float TeleportDistance = 1.5f;

    private Vector3 lastPosition;
    private Vector3 lastMovement;

    /// <summary>The lean in degrees, along the world axes.</summary>
    private Vector3 lean;
    private Vector3 angularVelocity;

    protected override void OnStarted() => lastPosition = Transform.Parent!.Position;

    protected override void OnFrame()
    {
        var delta = Clock.Delta;
        if (delta <= 0 || Transform.Parent is not { } carrier)
            return;
        var movement = (carrier.Position - lastPosition) with { Y = 0 };
        lastPosition = carrier.Position;
        if (movement.Length() > TeleportDistance)
            movement = lastMovement;
        angularVelocity -= (movement - lastMovement) / delta * SwingStrength;
        lastMovement = movement;
        angularVelocity -= ((lean * Stiffness) + (angularVelocity * Damping)) * delta;
        lean += angularVelocity * delta;
        if (lean.Length() > MaxLean)
            lean = Vector3.Normalize(lean) * MaxLean;
        var localLean = Vector3.Transform(lean, Quaternion.Inverse(carrier.Rotation));
        Transform.LocalAngles = new Vector3(localLean.Z, 0, -localLean.X);
    }
}
