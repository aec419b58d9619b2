namespace Driftrow.Content.Scenes;

/// <summary>Moves the launch scene's raft towards the camera, slowing down and rocking on the waves.</summary>
internal sealed class SailIn : Component
{
    private const float End = 2.5f;
    private const float Way = 14;
    private const float Seconds = 5;

    private float age;

    protected override void OnCreated() => Sail();

    protected override void OnFrame()
    {
        age += Clock.Delta;
        Sail();
    }

    private void Sail()
    {
        var left = MathF.Exp(-age * 3 / Seconds);
        Transform.LocalPosition = new Vector3(Way * 0.25f * left, 0.12f * MathF.Sin(age * 1.7f), End + (Way * left));
        Transform.LocalAngles = new Vector3(1.6f * MathF.Sin(age * 1.3f), 8 + (14 * left), 2 * MathF.Sin((age * 1.1f) + 1));
    }
}
