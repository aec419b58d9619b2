using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;
using Driftrow.Content.World;

namespace Driftrow.Content.Tutorial;

/// <summary>The large arrow that bounces above the tutorial's current target.</summary>
internal sealed class TutorialArrow : Component
{
    private const float Height = 2.2f;
    private const float BounceHeight = 0.35f;
    private const float ScaleSpeed = 6;

    /// <summary>The arrow's tilt in degrees, so that it faces the downward-looking camera.</summary>
    private const float TiltDegrees = 40;

    /// <summary>The offset from the arrow's tip to its centre.</summary>
    private static readonly Vector3 tipToCenter = new(0, 0.7f, 0);

    private static readonly Vector2 halfSize = new(0.6f, 0.8f);

    private SceneObject arrow = null!;
    private float size = 1;

    /// <summary>The arrow's centre in world space, or null while there is no target.</summary>
    public Vector3? Center => arrow.ActiveSelf ? arrow.Transform.TransformPoint(tipToCenter) : null;

    public static TutorialArrow Build()
    {
        var arrow = Shape.CreateObject("Arrow", Shape.Of(Pointers.Arrow));
        var renderer = arrow.Get<MeshRenderer>()!;
        renderer.Material = new Material { IsUnlit = true };
        renderer.CastsShadow = false;
        return new SceneObject("Tutorial Arrow").Add<TutorialArrow>(component => component.arrow = arrow);
    }

    protected override void OnLateFrame()
    {
        var target = FTUEManager.instance?.Target;
        arrow.SetActive(target != null);
        if (target == null)
            return;
        // Shrink the arrow while it would cover the player, who has then reached the target anyway.
        var coversPlayer = PlayerOcclusion.Overlap(target.Position + new Vector3(0, Height, 0) + tipToCenter, halfSize) > 0;
        size = Math.Clamp(size + ((coversPlayer ? -1 : 1) * ScaleSpeed * Clock.UnscaledDelta), 0.001f, 1);
        arrow.Transform.LocalScale = new Vector3(size);

        var time = (float)Clock.Realtime;
        arrow.Transform.Position = target.Position + new Vector3(0, Height + (BounceHeight * MathF.Abs(MathF.Sin(time * 3.5f))), 0);
        arrow.Transform.LocalAngles = new Vector3(TiltDegrees, 20 * MathF.Sin(time * 2), 0);
    }
}
