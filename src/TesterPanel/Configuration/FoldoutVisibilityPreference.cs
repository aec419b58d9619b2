namespace Norvella.TesterGUI;

/// <summary>Only <see cref="foldoutName"/> and <see cref="enabled"/> are read; the rest is for editors of the configuration.</summary>
public sealed class FoldoutVisibilityPreference
{
    public string? foldoutType;

    /// <summary>The page's class name, without namespace.</summary>
    public string? foldoutName;

    public bool enabled;
    public bool enabledByDefault;
}
