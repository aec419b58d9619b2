namespace Driftrow.Engine;

/// <summary>The switch of the developer overlay. The engine draws none; tools that cover the screen still set it.</summary>
public static class DeveloperConsole
{
    private static readonly PerHost<bool> Visible = new();

    public static bool IsVisible
    {
        get => Visible.Value;
        set => Visible.Value = value;
    }
}
