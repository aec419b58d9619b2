using System.Numerics;

namespace Driftrow.Engine;

/// <summary>Random numbers from one source, which a test or tool can seed.</summary>
public static class Chance
{
    /// <summary>A random number from 0 (inclusive) to 1 (exclusive).</summary>
    public static float Value => Source.NextSingle();

    private static Random Source => Host.Current.Random;

    public static void Seed(int seed) => Host.Current.Random = new Random(seed);

    public static float Range(float from, float to) => from + ((to - from) * Source.NextSingle());

    /// <summary>A random integer with an inclusive lower and an exclusive upper bound.</summary>
    public static int Next(int from, int toExclusive) => toExclusive <= from ? from : Source.Next(from, toExclusive);

    /// <summary>A random integer with both bounds inclusive.</summary>
    public static int Between(int from, int to) => Next(from, to + 1);

    public static T Pick<T>(IReadOnlyList<T> items) => items[Source.Next(items.Count)];

    public static Vector3 InsideUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1, 1), Range(-1, 1), Range(-1, 1));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
