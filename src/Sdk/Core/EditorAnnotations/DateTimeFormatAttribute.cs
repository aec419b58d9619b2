namespace Norvella;

/// <summary>The text is a date and time.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DateTimeFormatAttribute : Attribute;
