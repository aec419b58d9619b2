namespace Norvella.TesterGUI;

/// <summary>A colour in the configuration, each channel from 0 to 255.</summary>
public sealed class ConfigColor32
{
    public byte r;
    public byte g;
    public byte b;
    public byte a = 255;

    /// <summary>Packs the colour into a texture pixel, with its alpha multiplied by the opacity.</summary>
    public uint ToPixel(float opacity = 1) => r | ((uint)g << 8) | ((uint)b << 16) | ((uint)Math.Clamp(opacity * a, 0, 255) << 24);
}
