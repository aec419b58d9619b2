namespace Norvella;

/// <summary>Marks a field as the path of a template, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplatePathAttribute : Attribute;
