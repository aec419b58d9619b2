namespace Norvella;

/// <summary>Marks a field as a path in the streaming assets, for configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StreamingAssetsPathAttribute : Attribute;
