/*
 * Computes a square texture pixel by pixel from two sources: scattered points, whose distances
 * give the cell edges, and four summed grids of random values. Both draw from one generator with a
 * fixed seed, points first, so the image is the same on each run and swapping the two calls would
 * change it. Lookups in both sources wrap around at the borders, which lets the texture repeat
 * without a seam.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// Generates the water's tiling noise texture. Red: distance to the edge of a Voronoi cell. Green: value noise. Blue and alpha: the
/// gradient of that noise along x and y.
/// </summary>
internal static class WaterNoise
{
    private const int Resolution = 256;
    private const int Cells = 9;

    public static Texture Build()
    {
        var random = new Random(4);
        var seeds = CellSeeds(random);
        var clouds = Clouds(random);
        var pixels = new uint[Resolution * Resolution];
        for (var y = 0; y < Resolution; y++)
        {
            for (var x = 0; x < Resolution; x++)
            {
                float Cloud(int right, int down) =>
                    clouds[((y + down + Resolution) % Resolution * Resolution) + ((x + right + Resolution) % Resolution)];
                // Differences across four pixels, scaled by 5 and later centred on 0.5: a rise of
                // 0.02 is stored as 0.6, a fall of 0.02 as 0.4.
                var slope = new Vector2(Cloud(2, 0) - Cloud(-2, 0), Cloud(0, 2) - Cloud(0, -2)) * 5;
                var edge = EdgeDistance(new Vector2(x, y) / Resolution, seeds);
                pixels[(y * Resolution) + x] = new Color(edge, Cloud(0, 0), 0.5f + slope.X, 0.5f + slope.Y).Packed;
            }
        }

        return new Texture(Resolution, Resolution, pixels) { Name = "water", Repeats = true };
    }

    /// <summary>Returns one random point in each cell of a grid.</summary>
    private static Vector2[] CellSeeds(Random random)
    {
        var seeds = new Vector2[Cells * Cells];
        for (var i = 0; i < seeds.Length; i++)
        {
            // Keeps points 0.15 to 0.85 into their cell, so those of side-by-side cells are at
            // least 0.3 cells apart.
            var inCell = new Vector2(0.15f + (0.7f * random.NextSingle()), 0.15f + (0.7f * random.NextSingle()));
            seeds[i] = (new Vector2(i % Cells, i / Cells) + inCell) / Cells;
        }

        return seeds;
    }

    /// <summary>Returns the distance to the second-nearest seed minus that to the nearest; 0 on the edges between cells.</summary>
    private static float EdgeDistance(Vector2 point, Vector2[] seeds)
    {
        // Distances are in cell widths. Wrapped offsets reach at most 0.5 per axis, or about 6.4
        // cells in all, so 9 is above every real distance.
        var nearest = 9f;
        var second = 9f;
        var (column, row) = ((int)(point.X * Cells), (int)(point.Y * Cells));
        // Visits the 5 by 5 cells around the point's own. Adding Cells before the remainder avoids
        // negative indices: column 0 starts at (0 + 0 + 9 - 2) % 9 = 7.
        for (var i = 0; i < 25; i++)
        {
            var seed = seeds[((row + (i / 5) + Cells - 2) % Cells * Cells) + ((column + (i % 5) + Cells - 2) % Cells)];
            var offset = seed - point;
            // Takes the shorter way round the tile: an offset of 0.9 becomes -0.1.
            offset -= new Vector2(MathF.Round(offset.X), MathF.Round(offset.Y));
            var distance = offset.Length() * Cells;
            if (distance < nearest)
            {
                second = nearest;
                nearest = distance;
            }
            else
                second = MathF.Min(second, distance);
        }

        return second - nearest;
    }

    /// <summary>Returns four octaves of value noise.</summary>
    private static float[] Clouds(Random random)
    {
        var sum = new float[Resolution * Resolution];
        // The strengths add up to 1, which keeps the sums between 0 and 1.
        foreach (var (gridSize, strength) in (ReadOnlySpan<(int, float)>)[(5, 0.5f), (10, 0.28f), (20, 0.15f), (40, 0.07f)])
        {
            var layer = new float[gridSize * gridSize];
            for (var i = 0; i < layer.Length; i++)
                layer[i] = random.NextSingle();
            for (var i = 0; i < sum.Length; i++)
                sum[i] += strength * SampleSmooth(layer, gridSize, i % Resolution, i / Resolution);
        }

        return sum;
    }

    private static float SampleSmooth(float[] layer, int gridSize, int x, int y)
    {
        var (u, v) = (x * gridSize / (float)Resolution, y * gridSize / (float)Resolution);
        var (column, row) = ((int)u, (int)v);
        (u, v) = (Ease(u - column), Ease(v - row));
        // The last column blends into the first: with gridSize 5, x = 255 gives u = 4.98, and the
        // right neighbour is column 5 % 5 = 0.
        float ValueAt(int right, int down) => layer[((row + down) % gridSize * gridSize) + ((column + right) % gridSize)];
        return float.Lerp(float.Lerp(ValueAt(0, 0), ValueAt(1, 0), u), float.Lerp(ValueAt(0, 1), ValueAt(1, 1), u), v);
    }

    /// <summary>
    /// The slope is 0 at both ends, so no creases show along the grid lines.
    /// </summary>
    private static float Ease(float t) => t * t * (3 - (2 * t));
}
