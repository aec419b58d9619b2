namespace Norvella;

/// <summary>The value is the path of a folder.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DirectoryPathAttribute : Attribute;
