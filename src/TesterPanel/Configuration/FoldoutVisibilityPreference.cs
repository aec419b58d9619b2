namespace Norvella.TesterGUI;

/// <summary>
/// The visibility of one page. Only <see cref="foldoutName"/> and <see cref="enabled"/> are read; the other fields are for configuration
/// editors.
/// </summary>
public sealed class FoldoutVisibilityPreference
{
    public string? foldoutType;

    /// <summary>The page's class name, without namespace.</summary>
    public string? foldoutName;

    public bool enabled;
    public bool enabledByDefault;
}
