namespace Driftrow.Engine.Audio;

/// <summary>A common volume for all sources that play through it, in decibels under the name "masterVolume".</summary>
public sealed class Mixer
{
    public const string MasterVolume = "masterVolume";

    /// <summary>From here down nothing is heard.</summary>
    public const float Silence = -80;

    private float decibels;

    /// <summary>The volume as a factor.</summary>
    internal float Gain { get; private set; } = 1;

    /// <summary>Reads a parameter; false when there is none of that name.</summary>
    public bool TryGet(string parameter, out float value)
    {
        value = decibels;
        return parameter == MasterVolume;
    }

    /// <summary>Sets a parameter; false when there is none of that name.</summary>
    public bool Set(string parameter, float value)
    {
        if (parameter != MasterVolume)
            return false;
        decibels = value;
        Gain = value <= Silence ? 0 : MathF.Pow(10, value / 20);
        return true;
    }
}
