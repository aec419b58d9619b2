using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>An upright box in space.</summary>
public readonly record struct Box(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public static Box Around(IEnumerable<Vector3> points)
    {
        var (min, max, any) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), false);
        foreach (var point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
            any = true;
        }

        return any ? new Box(min, max) : default;
    }

    public Box Including(Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.Z >= Min.Z && point.X <= Max.X && point.Y <= Max.Y && point.Z <= Max.Z;
}
