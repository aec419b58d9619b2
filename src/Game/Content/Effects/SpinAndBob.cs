namespace Driftrow.Content.Effects;

/// <summary>Spins its object and moves it up and down.</summary>
internal sealed class SpinAndBob : Component
{
    private Vector3 home;

    /// <summary>Degrees per second about the vertical axis.</summary>
    public float Speed { get; set; } = 360;

    /// <summary>The amplitude of the vertical movement.</summary>
    public float Bob { get; set; }

    protected override void OnCreated() => home = Transform.LocalPosition;

    protected override void OnFrame()
    {
        Transform.LocalRotation *= Angles.Yaw(Speed * Clock.Delta);
        if (Bob > 0)
            Transform.LocalPosition = home + new Vector3(0, Bob * MathF.Sin((float)Clock.Time * 2.5f), 0);
    }
}
