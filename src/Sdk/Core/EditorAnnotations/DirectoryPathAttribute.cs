namespace Norvella;

/// <summary>Marks a field as the path of a folder, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DirectoryPathAttribute : Attribute;
