namespace Norvella;

/// <summary>The value is the path of a resource.</summary>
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
