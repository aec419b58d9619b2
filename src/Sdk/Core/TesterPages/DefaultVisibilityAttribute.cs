namespace Norvella.TesterGUI;

/// <summary>Sets whether a tester page is visible when the panel's configuration has no entry for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DefaultVisibilityAttribute(bool enabledByDefault) : Attribute
{
    public bool EnabledByDefault { get; } = enabledByDefault;
}
