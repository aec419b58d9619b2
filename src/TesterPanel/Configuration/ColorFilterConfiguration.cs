namespace Norvella.TesterGUI;

/// <summary>Gives a colour to the console rows that contain a text.</summary>
public sealed class ColorFilterConfiguration
{
    public string filterString = "ZpsdkSelector";
    public ConfigColor color = new() { g = 1 };
    public bool enabled = true;
}
