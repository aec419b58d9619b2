namespace Norvella.Privacy;

/// <summary>A view's class, and the types of consent that it was given.</summary>
internal sealed class ConsentViewInfo(string typeName, Type viewType)
{
    public string TypeName { get; } = typeName;

    public Type ViewType { get; } = viewType;

    public ConsentType ConsentTypes { get; set; }
}
