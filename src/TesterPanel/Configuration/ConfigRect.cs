namespace Norvella.TesterGUI;

/// <summary>A rectangle in the configuration.</summary>
public sealed class ConfigRect
{
    public float x;
    public float y;
    public float width;
    public float height;
}
