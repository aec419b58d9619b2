using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;
using Driftrow.Content.World;

namespace Driftrow.Content.Tutorial;

/// <summary>The large arrow that bounces above the tutorial's current target.</summary>
internal sealed class Beacon : Component
{
    private const float Height = 2.2f;
    private const float Hop = 0.35f;
    private const float ShrinksPerSecond = 6;

    /// <summary>The arrow's tilt in degrees, so that it faces the downward-looking camera.</summary>
    private const float Lean = 40;

    /// <summary>The offset from the arrow's tip to its centre.</summary>
    private static readonly Vector3 half = new(0, 0.7f, 0);

    private static readonly Vector2 halfSize = new(0.6f, 0.8f);

    private SceneObject arrow = null!;
    private float size = 1;

    /// <summary>The arrow's centre in world space, or null while there is no target.</summary>
    public Vector3? Arrow => arrow.ActiveSelf ? arrow.Transform.TransformPoint(half) : null;

    public static Beacon Build()
    {
        var arrow = Shape.Show("Arrow", Shape.Of(Pointers.Arrow));
        var shown = arrow.Get<MeshRenderer>()!;
        shown.Material = new Material { IsUnlit = true };
        shown.CastsShadow = false;
        return new SceneObject("Beacon").Add<Beacon>(b => b.arrow = arrow);
    }

    protected override void OnLateFrame()
    {
        var target = FTUEManager.instance?.Target;
        arrow.SetActive(target != null);
        if (target == null)
            return;
        // Shrink the arrow while it would cover the player, who has then reached the target anyway.
        var coversPlayer = PlayerSight.Overlap(target.Position + new Vector3(0, Height, 0) + half, halfSize) > 0;
        size = Math.Clamp(size + ((coversPlayer ? -1 : 1) * ShrinksPerSecond * Clock.UnscaledDelta), 0.001f, 1);
        arrow.Transform.LocalScale = new Vector3(size);

        var time = (float)Clock.Realtime;
        arrow.Transform.Position = target.Position + new Vector3(0, Height + (Hop * MathF.Abs(MathF.Sin(time * 3.5f))), 0);
        arrow.Transform.LocalAngles = new Vector3(Lean, 20 * MathF.Sin(time * 2), 0);
    }
}
