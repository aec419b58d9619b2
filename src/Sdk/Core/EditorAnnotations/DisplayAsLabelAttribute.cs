namespace Norvella;

/// <summary>The field is shown as plain text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DisplayAsLabelAttribute : Attribute;
