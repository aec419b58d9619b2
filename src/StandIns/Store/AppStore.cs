using System.Web;
using Driftrow.Engine.Resources;
using Driftrow.StandIns.Device;

namespace Driftrow.StandIns.Store;

/// <summary>Simulates the app store and package manager. Installing only stores a bundle id; no link or program is ever opened.</summary>
public sealed class AppStore
{
    private readonly PhoneStorage storage;
    private Catalog? catalog;

    internal AppStore(PhoneStorage storage) => this.storage = storage;

    public Action<StoreSheet> SheetView { get; set; } = static _ => { };

    /// <summary>Called with the name of an installed game, where a real phone would launch that game.</summary>
    public Action<string> LaunchNoticeView { get; set; } = static _ => { };

    /// <summary>The open store sheet, or null.</summary>
    public StoreSheet? Sheet
    {
        get => field is { IsClosed: false } ? field : null;
        private set;
    }

    public void Open(string vendorBundleId, string? link)
    {
        Sheet?.Close();
        var sheet = Sheet = new StoreSheet(this, vendorBundleId, BundleIdOf(link));
        SheetView(sheet);
    }

    public void OpenDeeplinkWithIntent(string vendorBundleId, string? link, bool overlayMode, string callerId) =>
        Open(vendorBundleId, link);

    public void OpenAppDirectly(string bundleId) => LaunchNoticeView(Find(bundleId)?.name ?? "The game");

    /// <summary>Returns a launch intent if the package is installed, otherwise null.</summary>
    public Intent? GetLaunchIntentForPackage(string? bundleId) =>
        IsInstalled(bundleId) ? new Intent("android.intent.action.MAIN", null) : null;

    public bool IsInstalled(string? bundleId) => bundleId != null && storage.Packages.Contains(bundleId);

    public void Install(string bundleId) => storage.AddPackage(bundleId);

    internal StoreListing? Find(string bundleId) =>
        (catalog ??= ResourceStore.Record<Catalog>("StandIns/store"))?.games.Find(game => game.bundleId == bundleId);

    /// <summary>Extracts the bundle id from a store link: the query value "id" or "p", or else the last path segment.</summary>
    private static string BundleIdOf(string? link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri))
            return "";
        var query = HttpUtility.ParseQueryString(uri.Query);
        return query["id"] ?? query["p"] ?? Uri.UnescapeDataString(uri.AbsolutePath.Split('/')[^1].Split('&')[0]);
    }

    private sealed class Catalog
    {
        public List<StoreListing> games = [];
    }
}
