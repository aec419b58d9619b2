using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>A half line; its direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public static Ray Down(Vector3 origin) => new(origin, -Vector3.UnitY);

    public Vector3 At(float distance) => Origin + (Direction * distance);

    /// <summary>Where it meets a level plane, or null when it doesn't.</summary>
    public Vector3? AtHeight(float height)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        return float.IsFinite(distance) && distance >= 0 ? At(distance) : null;
    }
}
