namespace Norvella.Advertisements.Configuration;

/// <summary>Settings of the ad service. Where the configuration lists no ad units, there is one for each kind of result.</summary>
public sealed partial class AdvertisementsConfigNode : ConfigNode
{
    public const string ConfigKey = "AdvertisementsConfigNode";

    public List<AdvertisementsAdUnitConfiguration> adUnitConfigs = [];

    /// <summary>How long a banner stays before the next one is chosen.</summary>
    public int bannerRefreshTimeMs = 25000;

    /// <summary>How long a provider may take to get ready where the caller sets no limit.</summary>
    public int timeoutPrepareAfterMs = 10000;

    /// <summary>Whether providers for tests take part.</summary>
    public bool useDummyProvidersOnDevice;

    /// <summary>For the editor of the configuration only.</summary>
    public bool enableSelectorLocking = true;

    /// <summary>Whether the banner goes while the app has no focus.</summary>
    public bool destroyBannersOnFocusLost;

    /// <summary>Logs every step of providers and controllers.</summary>
    public bool debugProviderStateChanges;

    public AdvertisementsConfigNode() => InitializeTypes();

    public override string Key => ConfigKey;

    /// <summary>Fills an empty list with an ad unit for each kind of result.</summary>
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
