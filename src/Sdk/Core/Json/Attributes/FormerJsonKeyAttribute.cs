namespace Norvella.Serialization.Json;

/// <summary>A key that older texts use for the field. It is read, never written.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FormerJsonKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
