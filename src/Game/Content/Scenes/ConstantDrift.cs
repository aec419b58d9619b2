namespace Driftrow.Content.Scenes;

/// <summary>Moves evenly to the right, as clouds do.</summary>
internal sealed class ConstantDrift : Component
{
    public float Speed { get; set; } = 1;

    protected override void OnFrame() => Transform.LocalPosition += new Vector3(Speed * Clock.Delta, 0, 0);
}
