/*
 * Computes the raft's whole pose from its age alone, with OnCreated applying the starting pose and
 * OnFrame each later one.
 */
namespace Driftrow.Content.Scenes;

/// <summary>Moves the launch scene's raft towards the camera, slowing down and rocking on the waves.</summary>
internal sealed class SailIn : Component
{
    private const float EndZ = 2.5f;
    private const float Distance = 14;
    private const float Seconds = 5;

    private float age;

    protected override void OnCreated() => UpdatePose();

    protected override void OnFrame()
    {
        age += Clock.Delta;
        UpdatePose();
    }

    private void UpdatePose()
    {
        // Decays from 1 to about 0.05 in 5 seconds, so z runs from 16.5 to about 3.2 and nears
        // EndZ without a stop.
        var remaining = MathF.Exp(-age * 3 / Seconds);
        Transform.LocalPosition = new Vector3(Distance * 0.25f * remaining, 0.12f * MathF.Sin(age * 1.7f), EndZ + (Distance * remaining));
        Transform.LocalAngles = new Vector3(1.6f * MathF.Sin(age * 1.3f), 8 + (14 * remaining), 2 * MathF.Sin((age * 1.1f) + 1));
    }
}
