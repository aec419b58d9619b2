namespace Norvella;

/// <summary>Marks a field as the path of a resource, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class AssetPathAttribute : Attribute
{
    public Type? ObjectType { get; set; }

    public bool ConsumeDragAndDropEvent { get; set; }

    public bool IncludeExtension { get; set; }

    public string StripFromPath { get; set; } = "";

    public string[] SearchedDirectories { get; set; } = [];

    public bool AllowEmpty { get; set; }

    public bool AllowSearch { get; set; } = true;
}
