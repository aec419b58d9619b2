namespace Norvella;

/// <summary>Build tooling may fill the field from the value it knows under this id.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ImportedIdAttribute(string id) : Attribute
{
    public string Id { get; } = id;
}
