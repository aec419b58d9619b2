namespace Norvella;

/// <summary>The value is the path of a template.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplatePathAttribute : Attribute;
