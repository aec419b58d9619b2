/*
 * Carries a promoted game's identity, links and tracking data together with state that changes
 * while its ad is displayed. EmbeddedSquare swaps the whole object when the next game plays, so a
 * click in progress has to keep the instance it started with.
 */
namespace Norvella.CrossPromo;

/// <summary>The promoted game of a displayed ad, and the ad's click and impression state.</summary>
public interface IAdInfo
{
    HashSet<string> AlreadyClickedSplit { get; }

    bool IsInstalled { get; set; }

    string? WebUrl { get; }

    string? StoreUrl { get; }

    List<string> Clicks { get; }

    List<string> Impressions { get; }

    bool AlreadyClicked { get; set; }

    ITrackingEvents? TrackingEvents { get; }

    string? PlacementIdentifier { get; }

    string? AppStoreId { get; }

    string? SchemaUri { get; set; }

    bool AlreadyImpressed { get; set; }

    string? PromotedAppId { get; }

    string? BundleId { get; }

    string? VendorBundleId { get; }

    string? UtmSource { get; }

    string? AppStoreProductPageId { get; }

    string? DirectClickLink { get; }

    string? Deeplink { get; }
}
