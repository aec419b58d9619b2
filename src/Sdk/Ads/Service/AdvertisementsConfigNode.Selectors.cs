/*
 * Turns the selector name in an ad unit's settings into an open generic class, which the service
 * later closes over the result type. GetSelectorTypeForAdUnit reads the name through
 * ConfiguredSelector, checks it with FindSelector and tries default names if it does not resolve.
 * A missing entry or an empty name throws instead, so the fallback covers only names that are set
 * but unusable.
 */
using Norvella.Utility;

namespace Norvella.Advertisements.Configuration;

// Resolves an ad unit's selector class. The name may come from a remote patch, so only selector types are accepted.
public sealed partial class AdvertisementsConfigNode
{
    private static bool HasPatternSelector => FindSelector(SelectorTypes.Pattern) != null;

    public Type? GetSelectorTypeForAdUnit<T>()
        where T : class, IAdResult => GetSelectorTypeForAdUnit(typeof(T));

    /// <returns>The generic class, or null when neither the configured nor a default one exists.</returns>
    public Type? GetSelectorTypeForAdUnit(Type resultType)
    {
        var configured = ConfiguredSelector(resultType);
        if (FindSelector(configured) is { } found)
            return found;
        // For IAppOpenAdResult this tries FirstReady, then Pattern. For a type without a case of
        // its own, DefaultOf already gives Pattern, so both tries are the same.
        foreach (var name in new[] { SelectorTypes.DefaultOf(resultType), SelectorTypes.Pattern })
        {
            if (FindSelector(name) is not { } other)
                continue;
            Log.ErrorFormat(
                "[Advertisements:{0}] Could not find selector type {1}, returning default {2}",
                nameof(GetSelectorTypeForAdUnit),
                configured,
                name
            );
            return other;
        }

        Log.ErrorFormat(
            "[Advertisements:{0}] Could not find selector type {1} and PatternSelector is not available. Please set a valid selector.",
            nameof(GetSelectorTypeForAdUnit),
            configured
        );
        return null;
    }

    private string ConfiguredSelector(Type resultType)
    {
        // Find compares short type names, so an entry matches only if its adUnitResultType has no
        // namespace.
        if (Find(resultType) is not { } config)
        {
            throw new InvalidOperationException($"No config found for type {resultType.FullName} in {ConfigKey}");
        }

        if (!string.IsNullOrEmpty(config.selectorType))
            return config.selectorType;
        var reason = HasPatternSelector
            ? $"No selector type set. PatternSelector ({SelectorTypes.Pattern}) is the default."
            : "PatternSelector not available and no selector type set";
        throw new InvalidOperationException($"{reason} for type {resultType.FullName} in {ConfigKey}");
    }

    /// <summary>
    /// The class must have exactly one open type parameter, because GetSelector fills it with the
    /// result type. Interfaces count as abstract, so ISelector itself is refused.
    /// </summary>
    private static Type? FindSelector(string name) =>
        ReflectionUtility.GetType(name) is { IsGenericTypeDefinition: true, IsAbstract: false } type
        && type.GetGenericArguments().Length == 1
        && ReflectionUtility.InheritsOrImplements(type, typeof(ISelector<>))
            ? type
            : null;
}
