namespace Norvella;

/// <summary>Marks a string field as a duration, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TimeSpanFormatAttribute : Attribute;
