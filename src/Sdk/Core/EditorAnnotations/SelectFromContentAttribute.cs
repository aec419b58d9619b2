namespace Norvella;

/// <summary>The value is one of those that another field holds.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SelectFromContentAttribute : SelectorAttribute
{
    public int Mode { get; set; }

    public string FieldName { get; set; } = "";
}
