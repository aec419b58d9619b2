using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// Generates the water's tiling noise texture. Red: distance to the edge of a Voronoi cell. Green: value noise. Blue and alpha: the
/// gradient of that noise along x and y.
/// </summary>
internal static class WaterNoise
{
    private const int Side = 256;
    private const int Cells = 9;

    public static Texture Build()
    {
        var random = new Random(4);
        var seeds = CellSeeds(random);
        var clouds = Clouds(random);
        var pixels = new uint[Side * Side];
        for (var y = 0; y < Side; y++)
        {
            for (var x = 0; x < Side; x++)
            {
                float Cloud(int right, int down) => clouds[((y + down + Side) % Side * Side) + ((x + right + Side) % Side)];
                var slope = new Vector2(Cloud(2, 0) - Cloud(-2, 0), Cloud(0, 2) - Cloud(0, -2)) * 5;
                var edge = EdgeDistance(new Vector2(x, y) / Side, seeds);
                pixels[(y * Side) + x] = new Color(edge, Cloud(0, 0), 0.5f + slope.X, 0.5f + slope.Y).Packed;
            }
        }

        return new Texture(Side, Side, pixels) { Name = "water", Repeats = true };
    }

    /// <summary>Returns one random point in each cell of a grid.</summary>
    private static Vector2[] CellSeeds(Random random)
    {
        var seeds = new Vector2[Cells * Cells];
        for (var i = 0; i < seeds.Length; i++)
        {
            var inCell = new Vector2(0.15f + (0.7f * random.NextSingle()), 0.15f + (0.7f * random.NextSingle()));
            seeds[i] = (new Vector2(i % Cells, i / Cells) + inCell) / Cells;
        }

        return seeds;
    }

    /// <summary>Returns the distance to the second-nearest seed minus that to the nearest; 0 on the edges between cells.</summary>
    private static float EdgeDistance(Vector2 place, Vector2[] seeds)
    {
        var nearest = 9f;
        var second = 9f;
        var (column, row) = ((int)(place.X * Cells), (int)(place.Y * Cells));
        for (var i = 0; i < 25; i++)
        {
            var seed = seeds[((row + (i / 5) + Cells - 2) % Cells * Cells) + ((column + (i % 5) + Cells - 2) % Cells)];
            var away = seed - place;
            away -= new Vector2(MathF.Round(away.X), MathF.Round(away.Y));
            var distance = away.Length() * Cells;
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
        var sum = new float[Side * Side];
        foreach (var (dots, strength) in (ReadOnlySpan<(int, float)>)[(5, 0.5f), (10, 0.28f), (20, 0.15f), (40, 0.07f)])
        {
            var layer = new float[dots * dots];
            for (var i = 0; i < layer.Length; i++)
                layer[i] = random.NextSingle();
            for (var i = 0; i < sum.Length; i++)
                sum[i] += strength * Smooth(layer, dots, i % Side, i / Side);
        }

        return sum;
    }

    private static float Smooth(float[] layer, int dots, int x, int y)
    {
        var (u, v) = (x * dots / (float)Side, y * dots / (float)Side);
        var (column, row) = ((int)u, (int)v);
        (u, v) = (Ease(u - column), Ease(v - row));
        float Dot(int right, int down) => layer[((row + down) % dots * dots) + ((column + right) % dots)];
        return float.Lerp(float.Lerp(Dot(0, 0), Dot(1, 0), u), float.Lerp(Dot(0, 1), Dot(1, 1), u), v);
    }

    private static float Ease(float way) => way * way * (3 - (2 * way));
}
