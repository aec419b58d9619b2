/*
 * Carries what an ad object needs to know about the game it shows, from creation to click and
 * impression tracking. FromAdData copies the fields out of the chosen AdData and attaches a
 * TrackingEventsAndroid, which then supplies Clicks and Impressions. Because this is a struct,
 * handing it to the service or returning it as IAdInfo makes a copy, and a flag set on that copy
 * does not reach the ad's own field. Owners therefore have to write results back themselves, as
 * Banner and FullscreenWebAd do with AlreadyClicked.
 */
namespace Norvella.CrossPromo;

/// <summary>
/// The promoted game of one displayed ad, and the ad's click and impression state. A copy of this struct has its own flags but shares the
/// tracking events and the set of clicked games.
/// </summary>
public struct DisplayedAdInfo : IAdInfo
{
    public string? placementIdentifier;
    public string? creationId;
    public string? promotedAppId;
    public string? promotedAppName;
    public List<string>? clickTrackingUrls;
    public List<string>? impressionTrackingUrls;
    public TrackingEvents? trackingEvents;
    public string? promotedMediaType;
    public string? appStoreProductPageId;
    public string? alternativeClickUrl;
    public string? bundleId;
    public string? vendorBundleId;
    public string? appStoreId;
    public bool useDefaultPage;
    public string? storeUrl;
    public string? webUrl;
    public string? utmSource;

    /// <summary>A click was executed; further clicks send no tracking requests.</summary>
    public bool alreadyClicked;
    public bool alreadyImpressed;

    /// <summary>The games that were clicked in an ad that shows several.</summary>
    public HashSet<string>? alreadyClickedSplit;
    public string? additionalAssetParams;
    public string? schemaUri;
    public bool isInstalled;
    public bool isSplitAd;
    public bool isMoreGames;
    public AdData? adData;

    public string? DirectClickLink { get; set; }

    public string? Deeplink { get; set; }

    /// <summary>
    /// Reading can store a new set, so this getter is not readonly. If the field is null, the set
    /// created here belongs to this copy alone; FromAdData fills the field up front so that later
    /// copies share one set.
    /// </summary>
    public HashSet<string> AlreadyClickedSplit => alreadyClickedSplit ??= [];

    public bool IsInstalled
    {
        readonly get => isInstalled;
        set => isInstalled = value;
    }

    public bool AlreadyClicked
    {
        readonly get => alreadyClicked;
        set => alreadyClicked = value;
    }

    public bool AlreadyImpressed
    {
        readonly get => alreadyImpressed;
        set => alreadyImpressed = value;
    }

    public string? SchemaUri
    {
        readonly get => schemaUri;
        set => schemaUri = value;
    }

    public readonly string? WebUrl => webUrl;

    public readonly string? StoreUrl => storeUrl;

    /// <summary>
    /// With tracking events present, each read builds a new list with placeholders filled and
    /// parameters appended, so edits to the returned list are lost. The stored URLs serve only when
    /// trackingEvents is null, and an empty list stands in when both are missing.
    /// </summary>
    public readonly List<string> Clicks => trackingEvents?.Clicks ?? clickTrackingUrls ?? [];

    public readonly List<string> Impressions => trackingEvents?.Impressions ?? impressionTrackingUrls ?? [];

    public readonly ITrackingEvents? TrackingEvents => trackingEvents;

    public readonly string? PlacementIdentifier => placementIdentifier;

    public readonly string? AppStoreId => appStoreId;

    public readonly string? PromotedAppId => promotedAppId;

    public readonly string? BundleId => bundleId;

    public readonly string? VendorBundleId => vendorBundleId;

    public readonly string? UtmSource => utmSource;

    public readonly string? AppStoreProductPageId => appStoreProductPageId;

    /// <summary>
    /// Takes a snapshot: later changes to the fields of adData do not show up here, though the
    /// adData reference itself is kept. The tracking events read the current content's video asset
    /// at this moment, so their asset parameters stay with that creative even if the content is
    /// rejected later. The clicked, impressed and installed flags start as false.
    /// </summary>
    public static DisplayedAdInfo FromAdData(AdData adData, string? placement) =>
        new()
        {
            placementIdentifier = placement,
            creationId = adData.creationId,
            promotedAppId = adData.internalIdentifier,
            promotedAppName = adData.name,
            clickTrackingUrls = adData.ClickUrls,
            impressionTrackingUrls = adData.ImpressionUrls,
            trackingEvents = new TrackingEventsAndroid(adData),
            DirectClickLink = adData.directClickLink,
            Deeplink = adData.deeplink,
            promotedMediaType = adData.mediaType,
            appStoreProductPageId = adData.appStoreProductPageId,
            alternativeClickUrl = adData.alternativeClickUrl,
            bundleId = adData.bundleId,
            vendorBundleId = adData.vendorBundleId,
            appStoreId = adData.appStoreId,
            useDefaultPage = adData.useDefaultPage,
            storeUrl = adData.storeUrl,
            webUrl = adData.webUrl,
            utmSource = adData.utmSource,
            alreadyClickedSplit = [],
            isSplitAd = adData.IsSplit,
            isMoreGames = adData.IsMoreGames,
            adData = adData,
        };

    public override readonly string ToString() =>
        string.Concat(
            Field(placementIdentifier),
            Field(creationId),
            Field(promotedAppId),
            Field(promotedAppName),
            Field(clickTrackingUrls),
            Field(impressionTrackingUrls),
            Field(trackingEvents),
            Field(DirectClickLink),
            Field(Deeplink),
            Field(promotedMediaType),
            Field(appStoreProductPageId),
            Field(alternativeClickUrl),
            Field(bundleId),
            Field(vendorBundleId),
            Field(appStoreId),
            Field(useDefaultPage),
            Field(storeUrl),
            Field(webUrl),
            Field(utmSource),
            Field(alreadyClicked),
            Field(alreadyImpressed),
            Field(alreadyClickedSplit),
            Field(additionalAssetParams),
            Field(schemaUri),
            Field(isInstalled),
            Field(isSplitAd),
            Field(isMoreGames),
            Field(adData)
        );

    /// <summary>
    /// Labels a value with the source text of the argument, which the compiler supplies as name, so
    /// renaming a field also renames its label. Two URLs a and b print as "clickTrackingUrls [ a,
    /// b], ", a null bundle id as "bundleId: (null), ". A string is not a sequence of strings, so
    /// it takes the second form.
    /// </summary>
    private static string Field(
        object? value,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(value))] string name = ""
    ) => value is IEnumerable<string> items ? $"{name} [ {string.Join(", ", items)}], " : $"{name}: {value ?? "(null)"}, ";
}
