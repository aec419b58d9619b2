namespace Norvella;

/// <summary>The value is the path of a resource object.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResourceObjectPathAttribute : Attribute;
