namespace Driftrow.Engine;

/// <summary>The visibility flag of the developer overlay. The engine draws no overlay, but full-screen tools still set the flag.</summary>
public static class DeveloperConsole
{
    private static readonly PerHost<bool> visible = new();

    public static bool IsVisible
    {
        get => visible.Value;
        set => visible.Value = value;
    }
}
