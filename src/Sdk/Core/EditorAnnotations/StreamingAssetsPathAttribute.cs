namespace Norvella;

/// <summary>The value is a path among the streaming assets.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StreamingAssetsPathAttribute : Attribute;
