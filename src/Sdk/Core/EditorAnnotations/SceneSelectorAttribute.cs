namespace Norvella;

/// <summary>Configuration editors offer the app's scenes as choices for the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneSelectorAttribute : SelectorAttribute
{
    public int Mode { get; set; }
}
