namespace Norvella;

/// <summary>Marks a field as the path of a resource object, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResourceObjectPathAttribute : Attribute;
