namespace Norvella.Serialization.Json;

/// <summary>The key that older JSON uses for the field. It is read, never written.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FormerJsonKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
