namespace Norvella.TesterGUI;

/// <summary>The durations of the last frames in seconds, and the markers between them.</summary>
public sealed class FrameTimeBuffer(int size) : Buffer<float>(size)
{
    public float averageInBuffer;

    /// <summary>The shortest and the longest frame; (2^31, -2^31) when there is none.</summary>
    public (float Min, float Max) GetMinMaxFromRange()
    {
        var (min, max) = ((float)int.MaxValue, (float)int.MinValue);
        for (var i = 0; i < length; i++)
        {
            if (this[i] > 0)
                (min, max) = (Math.Min(min, this[i]), Math.Max(max, this[i]));
        }

        return (min, max);
    }
}
