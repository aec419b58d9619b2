using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>A turned rectangle with round corners on the water, as x and z.</summary>
public readonly record struct Footprint(Vector2 Center, Vector2 Forward, Vector2 HalfSize, float Rounding)
{
    /// <summary>Units from a place to the edge; below 0 inside.</summary>
    public float DistanceTo(Vector2 place)
    {
        var away = place - Center;
        var inward = new Vector2(MathF.Abs(Vector2.Dot(away, new Vector2(Forward.Y, -Forward.X))), MathF.Abs(Vector2.Dot(away, Forward)));
        var beyond = inward - HalfSize + new Vector2(Rounding);
        return Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0) - Rounding;
    }
}
