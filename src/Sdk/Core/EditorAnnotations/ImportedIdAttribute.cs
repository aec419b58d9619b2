namespace Norvella;

/// <summary>Build tooling may fill the field with the imported value that has this id.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ImportedIdAttribute(string id) : Attribute
{
    public string Id { get; } = id;
}
