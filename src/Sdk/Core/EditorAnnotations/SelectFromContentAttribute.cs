namespace Norvella;

/// <summary>Configuration editors offer the values of another field as choices for this field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SelectFromContentAttribute : SelectorAttribute
{
    public int Mode { get; set; }

    public string FieldName { get; set; } = "";
}
