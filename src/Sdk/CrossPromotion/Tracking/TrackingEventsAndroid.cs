using Driftrow.Engine;

namespace Norvella.CrossPromo;

/// <summary>Tracking events that also fill in the advertising id and the version of the operating system.</summary>
public sealed class TrackingEventsAndroid(AdData adData) : TrackingEvents(adData)
{
    public const string GaidKey = "{GAID}";

    protected override Dictionary<string, string?> BuildReplaceMap()
    {
        var map = base.BuildReplaceMap();
        var system = AppInfo.OperatingSystem;
        var slash = system.IndexOf('/');
        map[GaidKey] = CrossPromoService.Current?.CachedAdvertisingId ?? CrossPromoService.ZeroAdvertisingId;
        map[OsVersionKey] = (slash > 0 ? system[..slash] : system).Replace("AndroidOS", "", StringComparison.Ordinal);
        return map;
    }
}
