namespace Norvella.TesterGUI;

/// <summary>Whether a page is shown when the panel's configuration does not say.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DefaultVisibilityAttribute(bool enabledByDefault) : Attribute
{
    public bool EnabledByDefault { get; } = enabledByDefault;
}
