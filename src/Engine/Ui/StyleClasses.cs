namespace Driftrow.Engine.Ui;

/// <summary>Named style rules that elements refer to, like CSS classes.</summary>
public static class StyleClasses
{
    private static Dictionary<string, Action<UiElement>> Rules => Host.Current.Get<UiSystem>().StyleRules;

    /// <summary>Defines the rule that a class applies to its elements. Undefined classes have no effect.</summary>
    public static void Define(string name, Action<UiElement> rule) => Rules[name] = rule;

    internal static void Apply(string name, UiElement element)
    {
        if (Rules.TryGetValue(name, out var rule))
            rule(element);
    }
}
