using Norvella.Utility;

namespace Norvella;

/// <summary>The value is the name of a type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TypeSelectorAttribute : SelectorAttribute
{
    public Type? BaseType { get; set; }

    public bool IncludeBaseType { get; set; }

    public Type[] ExcludeDerivingFrom { get; set; } = [];

    public bool ShortenTypeNames { get; set; }

    public bool AllTypes { get; set; }

    /// <summary>The names to pick from.</summary>
    public IEnumerable<string> GetChoices() =>
        ReflectionUtility
            .GetInheritingTypes(BaseType ?? typeof(object), includeBaseType: IncludeBaseType, excludingDerivingFrom: ExcludeDerivingFrom)
            .Select(type => ShortenTypeNames ? Shorten(type.FullName!) : type.FullName!);

    private static string Shorten(string name) => name[(name.LastIndexOf('.') + 1)..].Replace("`1", "<>", StringComparison.Ordinal);
}
