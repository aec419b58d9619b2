/*
 * Computes for each position of a row or column the smallest sum of an input value and the squared
 * distance to it, with one scan that builds the envelope and a second that samples it.
 */
namespace Driftrow.Engine.Ui;

/// <summary>The one-dimensional squared distance transform of a row or column, computed as the lower envelope of parabolas.</summary>
internal sealed class DistanceTransform1D(int maxLength)
{
    private readonly float[] values = new float[maxLength];
    private readonly int[] vertices = new int[maxLength];
    private readonly float[] boundaries = new float[maxLength + 1];

    public void Apply(float[] field, int start, int step, int count)
    {
        // The input is copied because the results overwrite the field while later positions still
        // need the old values.
        for (var i = 0; i < count; i++)
            values[i] = field[start + (i * step)];
        var last = 0;
        vertices[0] = 0;
        boundaries[0] = float.NegativeInfinity;
        boundaries[1] = float.PositiveInfinity;
        for (var i = 1; i < count; i++)
        {
            var crossing = Intersection(vertices[last], i);
            // A parabola that is overtaken no later than where its own stretch begins is nowhere
            // the lowest, so it is dropped and the one before it is tried.
            while (crossing <= boundaries[last])
                crossing = Intersection(vertices[--last], i);
            last++;
            vertices[last] = i;
            boundaries[last] = crossing;
            boundaries[last + 1] = float.PositiveInfinity;
        }

        for (int i = 0, parabola = 0; i < count; i++)
        {
            while (boundaries[parabola + 1] < i)
                parabola++;
            var offset = i - vertices[parabola];
            field[start + (i * step)] = (offset * offset) + values[vertices[parabola]];
        }
    }

    /// <summary>Returns the position at which the parabolas of two pixels intersect.</summary>
    private float Intersection(int earlier, int later) =>
        ((values[later] + ((float)later * later)) - (values[earlier] + ((float)earlier * earlier))) / (2f * (later - earlier));
}
