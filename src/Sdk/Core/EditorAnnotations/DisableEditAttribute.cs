namespace Norvella;

/// <summary>Configuration editors show the field as read-only.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DisableEditAttribute : Attribute;
