/*
 * Opens store pages, deep links and installed games by calling a native Java class through
 * NativeBridge. The C# side only picks and builds the link. Each call opens its own bridge object
 * and disposes of it afterwards, so no state is kept between calls.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Norvella.CrossPromo.Android;

/// <summary>Opens a promoted game's store page, a link into the store, or the installed game.</summary>
public static class AndroidStore
{
    private const string ClassName = "com.vexmoor.crosspromotion.Store";

    public static void OpenStore(IAdInfo adInfo) => OpenStore(adInfo.BundleId, adInfo.VendorBundleId, adInfo.UtmSource);

    /// <exception cref="ArgumentException">The store is unknown.</exception>
    public static void OpenStore(string? bundleId, string? vendorBundleId, string? utmSource)
    {
        Log.Info($"[CP] Opening using store details {bundleId}");
        using var store = NativeBridge.Open(ClassName);
        // The link is built before the native call is made, so an unknown store throws and nothing
        // is opened.
        store.Call("Open", vendorBundleId, GetStoreLink(bundleId, vendorBundleId, utmSource));
    }

    public static void OpenStore(string? vendorBundleId, string deeplink, bool overlayMode)
    {
        Log.Info($"[CP] Opening using deeplink {deeplink}");
        using var store = NativeBridge.Open(ClassName);
        // The link is passed on as it is, without GetStoreLink, so an unknown vendor does not
        // throw here. The app's own identifier goes along with it.
        store.Call("OpenDeeplinkWithIntent", vendorBundleId, deeplink, overlayMode, AppInfo.Identifier);
    }

    public static void OpenAppDirectly(string? bundleId)
    {
        using var store = NativeBridge.Open(ClassName);
        store.Call("OpenAppDirectly", bundleId);
    }

    /// <exception cref="ArgumentException">The store is unknown.</exception>
    public static string GetStoreLink(string? bundleId, string? vendorBundleId, string? utmSource)
    {
        // A null vendor matches no store and ends in the exception too.
        var page = vendorBundleId switch
        {
            StorePackages.GooglePlay => CrossPromoConfigNode.Current.googlePlayPageUrl,
            StorePackages.Amazon => CrossPromoConfigNode.Current.amazonPageUrl,
            StorePackages.Samsung => "samsungapps://ProductDetail/",
            _ => throw new ArgumentException($"Store no supported! Vendor bundle id: {vendorBundleId}."),
        };
        // Escaping keeps the source a single parameter: "my app" becomes &utm_source=my%20app.
        // Without a source, nothing is appended.
        var utm = string.IsNullOrEmpty(utmSource) ? "" : "&utm_source=" + Uri.EscapeDataString(utmSource);
        return page + Uri.EscapeDataString(bundleId ?? "") + utm;
    }
}
