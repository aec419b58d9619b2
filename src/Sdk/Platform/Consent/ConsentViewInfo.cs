namespace Norvella.Privacy;

/// <summary>A consent view's class, and the consent types configured for it.</summary>
internal sealed class ConsentViewInfo(string typeName, Type viewType)
{
    public string TypeName { get; } = typeName;

    public Type ViewType { get; } = viewType;

    public ConsentType ConsentTypes { get; set; }
}
