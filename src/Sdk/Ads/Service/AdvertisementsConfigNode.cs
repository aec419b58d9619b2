using Norvella.Utility;

namespace Norvella.Advertisements.Configuration;

/// <summary>Settings of the ad service. If the configuration lists no ad units, one is created for each result type.</summary>
public sealed class AdvertisementsConfigNode : ConfigNode
{
    public const string ConfigKey = "AdvertisementsConfigNode";

    public List<AdvertisementsAdUnitConfiguration> adUnitConfigs = [];

    /// <summary>How long a banner stays before the next one is chosen.</summary>
    public int bannerRefreshTimeMs = 25000;

    /// <summary>The preparation timeout for callers that pass none.</summary>
    public int timeoutPrepareAfterMs = 10000;

    /// <summary>Whether test providers are used.</summary>
    public bool useDummyProvidersOnDevice;

    /// <summary>Used only by the configuration editor.</summary>
    public bool enableSelectorLocking = true;

    /// <summary>Whether the banner is hidden while the app has no focus.</summary>
    public bool destroyBannersOnFocusLost;

    /// <summary>Logs every step of providers and controllers.</summary>
    public bool debugProviderStateChanges;

    public AdvertisementsConfigNode() => InitializeTypes();

    public override string Key => ConfigKey;

    private static bool HasPatternSelector => FindSelector(SelectorTypes.Pattern) != null;

    /// <summary>Adds an ad unit for each result type if the list is empty.</summary>
    public void InitializeTypes()
    {
        if (adUnitConfigs.Count > 0)
            return;
        if (HasPatternSelector)
        {
            Log.InfoFormat(
                "[{0}] PatternSelector detected. Locked ad unit selectors will default to {1}.",
                ConfigKey,
                SelectorTypes.Pattern
            );
        }
        else
        {
            Log.WarningFormat(
                "[{0}] Could not find default selector type {1}. Please make sure Pattern Selector module is included.",
                ConfigKey,
                SelectorTypes.Pattern
            );
        }

        adUnitConfigs.AddRange(
            AdvertisementsService
                .GetAdResultTypes()
                .Select(type => new AdvertisementsAdUnitConfiguration
                {
                    adUnitName = AdUnitNameAttribute.Of(type),
                    adUnitResultType = type.Name,
                    selectorType = DefaultSelectorOf(type),
                })
        );
    }

    public AdvertisementsAdUnitConfiguration GetConfigForAdUnit<T>()
        where T : class, IAdResult
    {
        if (Find(typeof(T)) is { } config)
            return config;
        Log.Info($"[{ConfigKey}] No config found for {typeof(T).Name}, default will be used.");
        return new AdvertisementsAdUnitConfiguration();
    }

    public Type? GetSelectorTypeForAdUnit<T>()
        where T : class, IAdResult => GetSelectorTypeForAdUnit(typeof(T));

    /// <returns>The generic class, or null when neither the configured nor a default one exists.</returns>
    public Type? GetSelectorTypeForAdUnit(Type resultType)
    {
        var configured = ConfiguredSelector(resultType);
        if (FindSelector(configured) is { } found)
            return found;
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

    private static string DefaultSelectorOf(Type resultType)
    {
        var selector = SelectorTypes.DefaultOf(resultType);
        return selector == SelectorTypes.Pattern && !HasPatternSelector ? "" : selector;
    }

    private AdvertisementsAdUnitConfiguration? Find(Type resultType) => adUnitConfigs.Find(c => c.adUnitResultType == resultType.Name);

    /// <summary>Finds a selector class. Any other is refused, because the name may come from a remote patch.</summary>
    private static Type? FindSelector(string name) =>
        ReflectionUtility.GetType(name) is { IsGenericTypeDefinition: true, IsAbstract: false } type
        && type.GetGenericArguments().Length == 1
        && ReflectionUtility.InheritsOrImplements(type, typeof(ISelector<>))
            ? type
            : null;
}
