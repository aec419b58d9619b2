namespace Norvella.CrossPromo;

/// <summary>Settings of the cross-promotion service.</summary>
public sealed class CrossPromoConfigNode : ConfigNode
{
    public const string ConfigNodeKey = "CrossPromo";
    public const string VideoPauseJsCallString = "document.getElementById('main_video').pause();";
    public const string OfflineQueueName = "offline";
    public const string DefaultCrossPromoWaterfallSourceType = "Norvella.CrossPromo.WaterfallSource.CrossPromoWaterfallSource";

    /// <summary>The full name of the <see cref="IWaterfallsSource"/> class.</summary>
    [TypeSelector(BaseType = typeof(IWaterfallsSource))]
    public string? waterfallsSource = DefaultCrossPromoWaterfallSourceType;
    public bool prepareQueuesOnInit = true;

    /// <summary>Hours of real time between two refreshes of the queues; 0 or less for none.</summary>
    public float waterfallsRefreshDelayHours = 12;
    public EmbeddedSquareAdUnitConfiguration? embeddedSquareConfiguration = new();
    public BannerAdUnitConfiguration? bannerConfiguration = new();
    public InterstitialConfiguration? interstitialConfiguration = new();
    public RewardedConfiguration? rewardedConfiguration = new();
    public MoreGamesConfiguration? moreGamesConfiguration = new();
    public InteractiveIconsConfiguration? interactiveIconsConfiguration = new();

    /// <summary>Only for Apple devices.</summary>
    public string? iosSchemaTranslationUrl = "https://creatives.norvella.example/ios-schemas.json";
    public int maximumConcurrentDownloads = 3;

    /// <summary>Only for the editor.</summary>
    public EditorEventBehaviour editorEventBehaviour = EditorEventBehaviour.SendSuccessEvents;

    /// <summary>Queues to request besides "default", "offline" and those that the ad units use by default.</summary>
    public string[]? additionalQueues = [];

    /// <summary>A redirect to an address that contains this host, followed by "/store", is opened in the store.</summary>
    public string? googlePlayHost = "play.store.example";

    /// <summary>The address of a game's store page, up to its bundle id.</summary>
    public string? googlePlayPageUrl = "https://play.store.example/store/apps/details?id=";

    /// <inheritdoc cref="googlePlayPageUrl"/>
    public string? amazonPageUrl = "https://amazon.store.example/gp/mas/dl/android?p=";

    public static string ConfigKey => ConfigNodeKey;

    public override string Key => ConfigNodeKey;

    internal static CrossPromoConfigNode Current => Core.Config.GetDeserializedPropertyTree<CrossPromoConfigNode>(ConfigNodeKey);

    internal IEnumerable<string> AdditionalQueueNames => (additionalQueues ?? []).OfType<string>();

    /// <returns>Whether the node had to be changed.</returns>
    public override bool Validate()
    {
        if (!string.IsNullOrEmpty(waterfallsSource))
            return false;
        waterfallsSource = DefaultCrossPromoWaterfallSourceType;
        return true;
    }
}
