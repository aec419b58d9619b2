namespace Norvella.TesterGUI;

/// <summary>A colour in the configuration, each channel from 0 to 1.</summary>
public sealed class ConfigColor
{
    public float r;
    public float g;
    public float b;
    public float a = 1;

    public Color ToColor() => new(r, g, b, a);
}
