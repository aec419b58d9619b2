using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.World;

/// <summary>A placement of one of a tile's side triggers: a strip along the edge of the neighbouring tile.</summary>
/// <param name="Trigger">The side trigger. Its forward axis points onto the neighbour.</param>
/// <param name="Offset">The offset from the middle of the edge, along the trigger's right axis.</param>
/// <param name="Width">The trigger's size along the edge.</param>
internal readonly record struct PaySpot(Transform Trigger, float Offset, float Width)
{
    /// <summary>How far a side trigger reaches onto the neighbour.</summary>
    public const float Depth = 0.7f;

    /// <summary>The greatest width at which the player can't touch the triggers of two sides at once.</summary>
    public const float MaxWidth = 1.3f;

    /// <summary>
    /// The largest radius of a zone at a tile's centre that leaves room to pay on all sides. It is also small enough that walking across
    /// the zone takes less than any zone's activation time.
    /// </summary>
    public const float MaxCenterZoneRadius = (Tiles.Pitch / 2) - Depth - Clearance;

    /// <summary>The minimum gap between two zones that the player must not touch at once.</summary>
    private const float Clearance = (2 * Sailor.Radius) + 0.01f;

    /// <summary>The distance from the tile's edge to the centre of a player standing at the rail.</summary>
    private const float RailDistance = 0.6f;

    /// <summary>Extra space around obstacles, since a gap exactly as wide as the player is hard to steer into.</summary>
    private const float Margin = 0.12f;

    private const float Tolerance = 0.005f;

    /// <summary>Where the player stands to pay.</summary>
    public Vector3 Position => PointAt(0, RailDistance);

    /// <summary>Whether the player can stand here without running into a solid collider or touching a trigger.</summary>
    public bool IsClearOf(Collider other)
    {
        if (!other.IsTrigger)
            return other.GroundDistanceTo(Position) >= Sailor.Radius + Margin;
        for (var along = -0.5f; along <= 0.5f; along += 0.25f)
        {
            if (other.GroundDistanceTo(PointAt(along, Depth)) < Clearance - Tolerance)
                return false;
        }

        return true;
    }

    /// <summary>Whether the player can't touch both spots at once. They must be on different edges of the same tile.</summary>
    public bool IsClearOf(PaySpot other) => Math.Min(DistanceToEndsOf(other), other.DistanceToEndsOf(this)) >= Clearance;

    /// <summary>Applies the offset and width to the trigger's collider.</summary>
    public void Apply()
    {
        var box = Trigger.Get<BoxCollider>()!;
        box.Center = box.Center with { X = Offset };
        box.Size = box.Size with { X = Width };
    }

    private float DistanceToEndsOf(PaySpot other) =>
        Math.Min(DistanceTo(other.PointAt(-0.5f, Depth)), DistanceTo(other.PointAt(0.5f, Depth)));

    private float DistanceTo(Vector3 point) =>
        Vector3.Distance(point, PointAt(Math.Clamp((Trigger.InverseTransformPoint(point).X - Offset) / Width, -0.5f, 0.5f), Depth));

    private Vector3 PointAt(float widthFraction, float fromEdge) =>
        Trigger.TransformPoint(new Vector3(Offset + (widthFraction * Width), 0, fromEdge - (Depth / 2)));
}
