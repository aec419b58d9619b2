namespace Norvella;

/// <summary>Marks a string field as a date and time, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DateTimeFormatAttribute : Attribute;
