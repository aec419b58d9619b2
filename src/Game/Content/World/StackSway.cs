namespace Driftrow.Content.World;

/// <summary>Makes a carried stack lean back when its carrier accelerates, and swing when the carrier turns or stops.</summary>
internal sealed class StackSway : Component
{
    private const float Stiffness = 70;
    private const float Damping = 6.5f;

    /// <summary>The angular velocity, in degrees per second, added per unit of change in the carrier's velocity.</summary>
    private const float Swing = 22;

    private const float MostLean = 20;

    /// <summary>A longer move within one step counts as a teleport and is ignored.</summary>
    private const float LongestStep = 1.5f;

    private Vector3 lastPlace;
    private Vector3 lastWay;

    /// <summary>The lean in degrees, along the world axes.</summary>
    private Vector3 lean;
    private Vector3 swing;

    protected override void OnStarted() => lastPlace = Transform.Parent!.Position;

    protected override void OnFrame()
    {
        var delta = Clock.Delta;
        if (delta <= 0 || Transform.Parent is not { } carrier)
            return;
        var way = (carrier.Position - lastPlace) with { Y = 0 };
        lastPlace = carrier.Position;
        if (way.Length() > LongestStep)
            way = lastWay;
        swing -= (way - lastWay) / delta * Swing;
        lastWay = way;
        swing -= ((lean * Stiffness) + (swing * Damping)) * delta;
        lean += swing * delta;
        if (lean.Length() > MostLean)
            lean = Vector3.Normalize(lean) * MostLean;
        var own = Vector3.Transform(lean, Quaternion.Inverse(carrier.Rotation));
        Transform.LocalAngles = new Vector3(own.Z, 0, -own.X);
    }
}
