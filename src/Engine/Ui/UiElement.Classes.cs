namespace Driftrow.Engine.Ui;

public partial class UiElement
{
    private List<string>? classes;

    public IReadOnlyList<string> Classes => classes ?? (IReadOnlyList<string>)[];

    public bool HasClass(string name) => classes?.Contains(name) == true;

    /// <summary>
    /// Gives the element a style class, whose rule is applied at once. What the code sets afterwards wins over it.
    /// </summary>
    public void AddClass(string name)
    {
        if (HasClass(name))
            return;
        (classes ??= []).Add(name);
        StyleClasses.Apply(name, this);
    }

    /// <summary>Takes a class away; the rules of the remaining ones are applied again.</summary>
    public void RemoveClass(string name)
    {
        if (classes?.Remove(name) != true)
            return;
        foreach (var left in classes)
            StyleClasses.Apply(left, this);
    }
}
