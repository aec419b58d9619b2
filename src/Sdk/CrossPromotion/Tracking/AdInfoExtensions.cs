namespace Norvella.CrossPromo;

internal static class AdInfoExtensions
{
    /// <summary>Passes URLs through the ad's tracking events; an ad without any leaves them as they are.</summary>
    public static List<string> ProcessUrls(this IAdInfo adInfo, List<string>? urls) =>
        adInfo.TrackingEvents?.ProcessUrls(urls) ?? urls ?? [];
}
