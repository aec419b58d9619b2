/*
 * Replaces each value on a strided line of a field with the minimum, over the whole line, of a
 * value plus the squared distance to it, by building the lower envelope from left to right and
 * then sampling it in the same order.
 */
namespace Driftrow.Engine.Ui;

/// <summary>The one-dimensional squared distance transform of a row or column, computed as the lower envelope of parabolas.</summary>
internal sealed class DistanceLine(int longest)
{
    private readonly float[] values = new float[longest];
    private readonly int[] feet = new int[longest];
    private readonly float[] platform = new float[longest + 1];

    public void Spread(float[] field, int start, int step, int count)
    {
        for (var i = 0; i < count; i++)
            values[i] = field[start + (i * step)];
        var last = 0;
        feet[0] = 0;
        // Negative infinity stops the popping loop at the first parabola, provided that the values
        // are finite.
        platform[0] = float.NegativeInfinity;
        platform[1] = float.PositiveInfinity;
        for (var i = 1; i < count; i++)
        {
            // With value 0 at position 0 and 4 at position 2, the crossing is (8 - 0) / 4 = 2.
            var crossing = Crossing(feet[last], i);
            while (crossing <= platform[last])
                crossing = Crossing(feet[--last], i);
            last++;
            feet[last] = i;
            platform[last] = crossing;
            platform[last + 1] = float.PositiveInfinity;
        }

        for (int i = 0, foot = 0; i < count; i++)
        {
            while (platform[foot + 1] < i)
                foot++;
            var away = i - feet[foot];
            field[start + (i * step)] = (away * away) + values[feet[foot]];
        }
    }

    /// <summary>Returns the position at which the parabolas of two pixels intersect.</summary>
    private float Crossing(int earlier, int later) =>
        ((values[later] + ((float)later * later)) - (values[earlier] + ((float)earlier * earlier))) / (2f * (later - earlier));
}
