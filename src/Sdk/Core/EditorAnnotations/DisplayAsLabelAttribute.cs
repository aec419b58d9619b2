namespace Norvella;

/// <summary>Configuration editors show the field as a plain label.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DisplayAsLabelAttribute : Attribute;
