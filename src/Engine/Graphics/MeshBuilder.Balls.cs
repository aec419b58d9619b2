using System.Numerics;

namespace Driftrow.Engine.Graphics;

public sealed partial class MeshBuilder
{
    private static readonly float goldenRatio = (1 + MathF.Sqrt(5)) / 2;

    private static readonly Vector3[] icosahedronVertices =
    [
        new(-1, goldenRatio, 0),
        new(1, goldenRatio, 0),
        new(-1, -goldenRatio, 0),
        new(1, -goldenRatio, 0),
        new(0, -1, goldenRatio),
        new(0, 1, goldenRatio),
        new(0, -1, -goldenRatio),
        new(0, 1, -goldenRatio),
        new(goldenRatio, 0, -1),
        new(goldenRatio, 0, 1),
        new(-goldenRatio, 0, -1),
        new(-goldenRatio, 0, 1),
    ];

    private static readonly int[] icosahedronIndices =
    [
        0,
        11,
        5,
        0,
        5,
        1,
        0,
        1,
        7,
        0,
        7,
        10,
        0,
        10,
        11,
        1,
        5,
        9,
        5,
        11,
        4,
        11,
        10,
        2,
        10,
        7,
        6,
        7,
        1,
        8,
        3,
        9,
        4,
        3,
        4,
        2,
        3,
        2,
        6,
        3,
        6,
        8,
        3,
        8,
        9,
        4,
        9,
        5,
        2,
        4,
        11,
        6,
        2,
        10,
        8,
        6,
        7,
        9,
        8,
        1,
    ];

    /// <summary>Adds a sphere or ellipsoid: an icosphere of 20 × detail² triangles at a <see cref="Tessellation"/> of 1.</summary>
    /// <param name="roughness">Random displacement of the vertices as a fraction of the radius, for rocks and foliage.</param>
    /// <param name="paint">Returns a face's colour from its direction from the centre; null for a single colour.</param>
    public void Ball(Vector3 center, Vector3 radii, Color color, int detail = 2, float roughness = 0, Func<Vector3, Color>? paint = null)
    {
        detail = Math.Max(1, (int)MathF.Round(detail * Tessellation));
        Point PointAt(Vector3 direction)
        {
            direction = Vector3.Normalize(direction);
            return new Point(center + (direction * radii * (1 + (roughness * NoiseAt(direction)))), direction / radii);
        }

        for (var face = 0; face < icosahedronIndices.Length; face += 3)
        {
            var a = icosahedronVertices[icosahedronIndices[face]];
            var b = icosahedronVertices[icosahedronIndices[face + 1]];
            var c = icosahedronVertices[icosahedronIndices[face + 2]];
            foreach (var (p, q, r) in Subdivide(a, b, c, detail))
            {
                Triangle(PointAt(p), PointAt(q), PointAt(r), paint?.Invoke(Vector3.Normalize(p + q + r)) ?? color);
            }
        }
    }

    public void Ball(Vector3 center, float radius, Color color, int detail = 2, float roughness = 0) =>
        Ball(center, new Vector3(radius), color, detail, roughness);

    /// <summary>
    /// Adds a round patch of another colour just above a ball's surface, for bellies and faces. Its edge is smooth even on a coarse ball.
    /// </summary>
    /// <param name="middle">The patch's centre, in degrees to the right of the front and upwards.</param>
    /// <param name="reach">The patch's horizontal and vertical radius, in degrees.</param>
    public void BallPatch(Vector3 center, Vector3 radii, Color color, Vector2 middle, Vector2 reach, int rings = 3, int sides = 16)
    {
        const float SurfaceOffset = 0.014f;
        Point PointAt(int ring, int side)
        {
            var (up, right) = MathF.SinCos(side * MathF.Tau / sides);
            var angles = (middle + (new Vector2(right, up) * reach * ring / rings)) * Angles.ToRadians;
            var (sinPitch, cosPitch) = MathF.SinCos(angles.Y);
            var (sinYaw, cosYaw) = MathF.SinCos(angles.X);
            var direction = new Vector3(sinYaw * cosPitch, sinPitch, cosYaw * cosPitch);
            return new Point(center + (direction * (radii + new Vector3(SurfaceOffset))), direction / radii);
        }

        for (var side = 0; side < sides; side++)
        {
            Triangle(PointAt(0, 0), PointAt(1, side), PointAt(1, side + 1), color);
            for (var ring = 1; ring < rings; ring++)
                Quad(PointAt(ring, side), PointAt(ring + 1, side), PointAt(ring + 1, side + 1), PointAt(ring, side + 1), color);
        }
    }

    /// <summary>Subdivides a triangle into detail² smaller ones with the same winding.</summary>
    private static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Subdivide(Vector3 a, Vector3 b, Vector3 c, int detail)
    {
        Vector3 At(int toB, int toC) => a + ((b - a) * toB / detail) + ((c - a) * toC / detail);
        for (var row = 0; row < detail; row++)
        {
            for (var step = 0; row + step < detail; step++)
            {
                yield return (At(row, step), At(row + 1, step), At(row, step + 1));
                if (row + step + 1 < detail)
                    yield return (At(row + 1, step), At(row + 1, step + 1), At(row, step + 1));
            }
        }
    }

    /// <summary>Returns noise from -1 to 1 that depends only on the direction, so that adjacent triangles stay joined.</summary>
    private static float NoiseAt(Vector3 direction)
    {
        var wave =
            MathF.Sin(MathF.Round(direction.X * 100) + (MathF.Round(direction.Y * 100) * 7.1f) + (MathF.Round(direction.Z * 100) * 3.7f))
            * 437.5f;
        return (2 * (wave - MathF.Floor(wave))) - 1;
    }
}
