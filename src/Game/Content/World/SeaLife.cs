using Driftrow.Content.Models.Items;
using Driftrow.Content.Scenes;
using static ResourceManager.Type;

namespace Driftrow.Content.World;

/// <summary>Periodically makes a fish leap out of the open water in view.</summary>
internal sealed class SeaLife : Component
{
    private const float LeapTime = 0.9f;
    private const float LeapLength = 2.6f;
    private const float LeapHeight = 1.7f;

    /// <summary>The open water that a leap needs on each side of its centre.</summary>
    private const float MinOpenWater = 2.2f;

    /// <summary>The minimum distance from a shore.</summary>
    private const float ShoreMargin = 0.5f;

    private static readonly int groundMask = Layers.Mask("World");

    private double nextLeapTime = 3;

    protected override void OnFrame()
    {
        // In a mini-game, a leaping fish would be mistaken for a target.
        if (Clock.Time < nextLeapTime || GameManager.isMinigameActive || Camera.Main is not { } camera)
            return;
        nextLeapTime = Clock.Time + Chance.Range(2, 7);
        // Pick a random point in front of the camera.
        var position = new Vector3(
            camera.Transform.Position.X + Chance.Range(-7, 7),
            Sea.Level,
            camera.Transform.Position.Z + Chance.Range(4, 24)
        );
        if (
            IsOpenWater(position)
            && IsOpenWater(position + new Vector3(MinOpenWater, 0, 0))
            && IsOpenWater(position - new Vector3(MinOpenWater, 0, 0))
        )
            Leap(position);
    }

    /// <summary>
    /// Whether a point is open water. Floaters cover tiles, beaches and the bonus island; the raycast finds broken tiles, which have no
    /// floater.
    /// </summary>
    private static bool IsOpenWater(Vector3 position) =>
        RenderScene.Current.Floaters.All(floater => floater.DistanceTo(position) > ShoreMargin)
        && !PhysicsRay.First(Ray.Down(position + new Vector3(0, 5, 0)), 10, out _, groundMask);

    private static void Leap(Vector3 position)
    {
        var side = Chance.Value < 0.5f ? -1 : 1;
        var travel = new Vector3(side * LeapLength, 0, 0);
        // Fish models face -x.
        var fish = ItemCatalog.Of(new[] { FISH, FISH, BIGFISH }.RandomItem()).Build();
        fish.Transform.LocalScale = new Vector3(1.5f);
        FXManager.MakeWaterSplash(position - (travel / 2));
        SimpleAnimation.AnimateLinear(
            LeapTime,
            progress =>
            {
                if (!fish.IsAlive())
                    return;
                fish.Transform.LocalPosition =
                    position + (travel * (progress - 0.5f)) + new Vector3(0, (4 * LeapHeight * progress * (1 - progress)) - 0.4f, 0);
                fish.Transform.LocalRotation = Angles.ToRotation(0, side < 0 ? 0 : 180, -55 * (1 - (2 * progress)));
            },
            () =>
            {
                Engine.Scenes.Destroy(fish);
                FXManager.MakeWaterSplash(position + (travel / 2));
            }
        );
    }
}
