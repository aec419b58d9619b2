using System.Collections;

/// <summary>A spawned fish. Swims back and forth until a spear or hook touches it.</summary>
public sealed class CollectableFishObject : Component
{
    private const float TurnDistance = 0.1f;

    private static readonly int toolLayer = Layers.Of("Net");

    /// <summary>Raised once, when the fish is touched.</summary>
    public readonly EventList<CollectableFishObject> onCollect = new();

    public CollectableFish collectableFish = null!;
    public bool collected;

    private bool IsOnScreen => Camera.Main?.WorldToViewport(Transform.Position).Y is > 0 and < 1;

    /// <summary>Swims between two bounds along its parent's z axis.</summary>
    public void StartSwimming(float minZ, float maxZ, float speed) => StartRoutine(StartSwimmingRoutine(minZ, maxZ, speed));

    public IEnumerator StartSwimmingRoutine(float minZ, float maxZ, float speed)
    {
        var towardsMax = Transform.LocalAngles.Y < 0;
        while (!collected)
        {
            if (IsOnScreen && SwimTo(towardsMax ? maxZ : minZ, speed))
            {
                towardsMax = !towardsMax;
                var angles = Angles.FromRotation(Transform.Rotation);
                Transform.Rotation = Angles.ToRotation(angles with { Y = -angles.Y });
            }

            yield return Wait.EndOfFrame;
        }
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (collected || contact.Object.Layer != toolLayer)
            return;
        collected = true;
        onCollect.Invoke(this);
    }

    /// <returns>Whether the fish has arrived.</returns>
    private bool SwimTo(float z, float speed)
    {
        var position = Transform.LocalPosition;
        var step = speed * Clock.Delta;
        position.Z = Math.Clamp(z, position.Z - step, position.Z + step);
        Transform.LocalPosition = position;
        return MathF.Abs(z - position.Z) < TurnDistance;
    }
}
