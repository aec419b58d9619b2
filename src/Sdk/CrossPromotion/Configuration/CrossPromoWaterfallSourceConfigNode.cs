/*
 * Decides which server the queue source talks to and which ad units it requests. ServiceUrl picks
 * the production address or a custom one, and IsQueried maps an ad unit to its query flag, which
 * GetSupportedAdUnits uses to filter its list before turning it into backend names. Current looks
 * the node up in the core configuration by ConfigNodeKey on each access.
 */
namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>Settings of the queue source: the server, and the ad units to request.</summary>
public sealed class CrossPromoWaterfallSourceConfigNode : ConfigNode
{
    public const string ConfigNodeKey = "CrossPromoWaterfallSourceConfigNode";
    public const string QueueApiRoute = "/api/runtime/queue";
    public const string MoreGamesApiRoute = "/api/runtime/MoreGamesQueue";
    public const string SkAdNSignatureApiRoute = "api/get-skad-signature";
    /// <summary>
    /// The {productId} part is a placeholder that has to be filled in before the route is
    /// requested.
    /// </summary>
    public const string WhitelistsApiRoute = "api/Whitelists/{productId}";

    private const string ProductionServerUrl = "https://crosspromo.vexmoor.example";

    public bool useProductionServer = true;
    public string? customServerUrl = "";
    public bool queryForBanners = true;
    public bool queryForEmbeddedSquare = true;
    public bool queryForInterstitials = true;
    public bool queryForRewarded = true;
    /// <summary>
    /// Off by default, unlike the other query flags. GetSupportedAdUnits does not depend on it,
    /// because each of the five units listed there has its own arm in IsQueried.
    /// </summary>
    public bool queryForMoreGames;
    public bool queryForInteractiveIcons = true;

    // These three are only for the editor.
    public bool useDifferentAppIdInEditor;
    public string? applicationIdentifier = "";
    public string? editorIdfa = "11122233-0000-0000-0000-000000000000";

    /// <summary>The URL of the page that hosts banner and icon creatives. Without it they never become ready.</summary>
    public string? bannerHtmlContainer = "https://creatives.norvella.example/templates/banner-container.html";

    /// <summary>Whether development builds report <see cref="emulatedTargetStore"/> as their store.</summary>
    public bool emulateTargetStore;
    public EmulatedStore emulatedTargetStore = EmulatedStore.GooglePlay;

    public override string Key => ConfigNodeKey;

    public string ServiceUrl
    {
        get
        {
            if (useProductionServer)
                return ProductionServerUrl;
            // Reached only when useProductionServer is off. With customServerUrl null or empty,
            // each read of the property logs the warning and returns the production address.
            if (!string.IsNullOrEmpty(customServerUrl))
                return customServerUrl;
            Log.Warning("Custom server url is empty. Will use production server url instead.");
            return ProductionServerUrl;
        }
    }

    public string MoreGamesServiceUrl => ServiceUrl;

    internal static CrossPromoWaterfallSourceConfigNode Current =>
        Core.Config.GetDeserializedPropertyTree<CrossPromoWaterfallSourceConfigNode>(ConfigNodeKey);

    /// <summary>Returns the backend's names of the ad units to request.</summary>
    public List<string> GetSupportedAdUnits() =>
        [
            .. new[] { AdUnit.Banner, AdUnit.EmbeddedSquare, AdUnit.Rewarded, AdUnit.Interstitial, AdUnit.InteractiveIcon }
                .Where(IsQueried)
                .Select(CrossPromoWaterfallSourceUtils.GetAdUnitTypeString),
        ];

    /// <summary>
    /// An ad unit without an arm of its own follows queryForMoreGames. A new unit therefore needs
    /// an arm here and, to be requested, a place in the array of GetSupportedAdUnits.
    /// </summary>
    internal bool IsQueried(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.Banner => queryForBanners,
            AdUnit.EmbeddedSquare => queryForEmbeddedSquare,
            AdUnit.Rewarded => queryForRewarded,
            AdUnit.Interstitial => queryForInterstitials,
            AdUnit.InteractiveIcon => queryForInteractiveIcons,
            _ => queryForMoreGames,
        };
}
