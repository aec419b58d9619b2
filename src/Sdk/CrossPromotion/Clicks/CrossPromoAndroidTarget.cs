/*
 * Holds one Android store's click destination; CrossPromoClickTarget uses it for three stores.
 */
namespace Norvella.CrossPromo;

public sealed class CrossPromoAndroidTarget
{
    public string? url;
    public bool useDefaultPage;
    public string? bundleId;
    public string? utmSource;
    public bool ignoreWhitelist;
}
