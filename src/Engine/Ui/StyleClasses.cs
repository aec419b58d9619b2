namespace Driftrow.Engine.Ui;

/// <summary>Named rules of style that elements refer to, so that their looks can be written in one place.</summary>
public static class StyleClasses
{
    private static Dictionary<string, Action<UiElement>> Rules => Host.Current.Get<UiSystem>().Rules;

    /// <summary>Sets what a class does to its elements. A name that nobody defined does nothing.</summary>
    public static void Define(string name, Action<UiElement> rule) => Rules[name] = rule;

    internal static void Apply(string name, UiElement element)
    {
        if (Rules.TryGetValue(name, out var rule))
            rule(element);
    }
}
