namespace Norvella;

/// <summary>The text is a length of time.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TimeSpanFormatAttribute : Attribute;
