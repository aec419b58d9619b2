/*
 * Holds the web click destination: an address and a whitelist flag.
 */
namespace Norvella.CrossPromo;

public sealed class CrossPromoWebTarget
{
    public string? url;
    public bool ignoreWhitelist;
}
