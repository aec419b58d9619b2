namespace Driftrow.Engine.Ui;

public partial class UiElement
{
    private List<string>? classes;

    public IReadOnlyList<string> Classes => classes ?? (IReadOnlyList<string>)[];

    public bool HasClass(string name) => classes?.Contains(name) == true;

    /// <summary>Adds a style class and applies its rule immediately. Properties set afterwards override the rule.</summary>
    public void AddClass(string name)
    {
        if (HasClass(name))
            return;
        (classes ??= []).Add(name);
        StyleClasses.Apply(name, this);
    }

    /// <summary>Removes a style class and applies the rules of the remaining ones again.</summary>
    public void RemoveClass(string name)
    {
        if (classes?.Remove(name) != true)
            return;
        foreach (var remaining in classes)
            StyleClasses.Apply(remaining, this);
    }
}
