using Norvella.Utility;

namespace Norvella;

/// <summary>Marks a field as a type name. Configuration editors offer the matching types as choices.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TypeSelectorAttribute : SelectorAttribute
{
    public Type? BaseType { get; set; }

    public bool IncludeBaseType { get; set; }

    public Type[] ExcludeDerivingFrom { get; set; } = [];

    public bool ShortenTypeNames { get; set; }

    public bool AllTypes { get; set; }

    /// <summary>Returns the type names that an editor offers.</summary>
    public IEnumerable<string> GetChoices() =>
        ReflectionUtility
            .GetInheritingTypes(BaseType ?? typeof(object), includeBaseType: IncludeBaseType, excludingDerivingFrom: ExcludeDerivingFrom)
            .Select(type => ShortenTypeNames ? Shorten(type.FullName!) : type.FullName!);

    private static string Shorten(string name) => name[(name.LastIndexOf('.') + 1)..].Replace("`1", "<>", StringComparison.Ordinal);
}
