/*
 * Holds the App Store click destination that CrossPromoClickTarget carries, product page included.
 */
namespace Norvella.CrossPromo;

public sealed class CrossPromoAppStoreClickTarget
{
    public string? url;
    public bool useDefaultPage;
    public string? appleId;
    public string? productPageId;
    public bool ignoreWhitelist;
}
