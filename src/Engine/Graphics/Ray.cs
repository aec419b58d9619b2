using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>A ray with an origin and a unit-length direction.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public static Ray Down(Vector3 origin) => new(origin, -Vector3.UnitY);

    public Vector3 At(float distance) => Origin + (Direction * distance);

    /// <summary>Returns the point where the ray hits the horizontal plane at a height, or null if it misses.</summary>
    public Vector3? AtHeight(float height)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        return float.IsFinite(distance) && distance >= 0 ? At(distance) : null;
    }
}
