namespace Norvella.Advertisements.Configuration;

/// <summary>Settings of the ad service. If the configuration lists no ad units, one is created for each result type.</summary>
public sealed partial class AdvertisementsConfigNode : ConfigNode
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

    private static string DefaultSelectorOf(Type resultType)
    {
        var selector = SelectorTypes.DefaultOf(resultType);
        return selector == SelectorTypes.Pattern && !HasPatternSelector ? "" : selector;
    }

    private AdvertisementsAdUnitConfiguration? Find(Type resultType) => adUnitConfigs.Find(c => c.adUnitResultType == resultType.Name);
}
