namespace Driftrow.Engine.Audio;

/// <summary>A shared volume for the sources that play through it, exposed in decibels as the parameter "masterVolume".</summary>
public sealed class Mixer
{
    public const string MasterVolume = "masterVolume";

    /// <summary>Volumes at or below this many decibels are muted.</summary>
    public const float SilenceDecibels = -80;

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
        Gain = value <= SilenceDecibels ? 0 : MathF.Pow(10, value / 20);
        return true;
    }
}
