namespace Norvella.TesterGUI;

/// <summary>A rule that colours the console rows containing a given text.</summary>
public sealed class ColorFilterConfiguration
{
    public string filterString = "ZpsdkSelector";
    public ConfigColor color = new() { g = 1 };
    public bool enabled = true;
}
