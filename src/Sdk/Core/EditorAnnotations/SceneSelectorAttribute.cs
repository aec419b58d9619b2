namespace Norvella;

/// <summary>The value is a scene of the app.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneSelectorAttribute : SelectorAttribute
{
    public int Mode { get; set; }
}
