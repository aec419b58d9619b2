using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>A half-line, such as the one a camera sends through a point of the screen.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public static Ray Down(Vector3 origin) => new(origin, -Vector3.UnitY);

    public Vector3 At(float distance) => Origin + (Direction * distance);
}
