namespace Driftrow.Content.Effects;

/// <summary>Spins its object and moves it up and down.</summary>
internal sealed class SpinAndBob : Component
{
    private Vector3 restPosition;

    /// <summary>Degrees per second about the vertical axis.</summary>
    public float Speed { get; set; } = 360;

    /// <summary>The amplitude of the vertical movement.</summary>
    public float BobHeight { get; set; }

    protected override void OnCreated() => restPosition = Transform.LocalPosition;

    protected override void OnFrame()
    {
        Transform.LocalRotation *= Angles.Yaw(Speed * Clock.Delta);
        if (BobHeight > 0)
            Transform.LocalPosition = restPosition + new Vector3(0, BobHeight * MathF.Sin((float)Clock.Time * 2.5f), 0);
    }
}
