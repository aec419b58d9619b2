namespace Driftrow.Content.Scenes;

/// <summary>Moves its object to the right at a constant speed. Used for clouds.</summary>
internal sealed class ConstantDrift : Component
{
    public float Speed { get; set; } = 1;

    protected override void OnFrame() => Transform.LocalPosition += new Vector3(Speed * Clock.Delta, 0, 0);
}
