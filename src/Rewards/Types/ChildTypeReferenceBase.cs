/// <summary>A reference to a subclass that is stored as the class's name and resolved whenever it is read.</summary>
public class ChildTypeReferenceBase
{
    public Type parentType = typeof(object);

    /// <summary>Classes that were set directly and are not among the listed subclasses, such as closed generic ones.</summary>
    public Dictionary<string, Type> alternativeTypes = [];

    public Predicate<Type>? type_filter;
    public string ChildTypeString = "";

    private Type? __childType__;

    /// <summary>The referenced class; null when its name is unknown.</summary>
    public Type? childType
    {
        get => ChildTypeString.Length == 0 ? __childType__ : __childType__ = FindInDictionary(ChildTypeString);
        set
        {
            __childType__ = value;
            var name = value?.FullName ?? "";
            if (value != null && FindInDictionary(name) == null)
                alternativeTypes[name] = value;
            SetChildTypeString(name);
        }
    }

    public void SetChildTypeString(string s)
    {
        if (s == ChildTypeString)
            return;
        ChildTypeString = s;
        OnChildTypeStringChanged();
    }

    public Type? FindInDictionary(string keySearch) =>
        alternativeTypes.GetValueOrDefault(keySearch)
        ?? Array.Find(ClassChildLister.ListChildTypes(parentType, type_filter), type => type.FullName == keySearch);

    public override string ToString() => $"Parent Type {parentType.Name}, Child Type {childType?.Name}";

    protected virtual void OnChildTypeStringChanged() { }
}
