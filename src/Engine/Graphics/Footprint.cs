using System.Numerics;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Graphics;

/// <summary>A rotated, rounded rectangle on the water, in world x and z.</summary>
public readonly record struct Footprint(Vector2 Center, Vector2 Forward, Vector2 HalfSize, float CornerRadius)
{
    /// <summary>Returns the signed distances from several points to the edge; negative inside.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector<float> DistanceTo(Vector<float> x, Vector<float> z)
    {
        var offsetX = x - new Vector<float>(Center.X);
        var offsetZ = z - new Vector<float>(Center.Y);
        var across = Vector.Abs((offsetX * Forward.Y) - (offsetZ * Forward.X)) - new Vector<float>(HalfSize.X - CornerRadius);
        var along = Vector.Abs((offsetX * Forward.X) + (offsetZ * Forward.Y)) - new Vector<float>(HalfSize.Y - CornerRadius);
        var outX = Vector.Max(across, Vector<float>.Zero);
        var outZ = Vector.Max(along, Vector<float>.Zero);
        var outside = Vector.SquareRoot((outX * outX) + (outZ * outZ));
        var inside = Vector.Min(Vector.Max(across, along), Vector<float>.Zero);
        return outside + inside - new Vector<float>(CornerRadius);
    }
}
