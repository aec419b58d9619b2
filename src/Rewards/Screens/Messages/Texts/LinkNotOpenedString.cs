/*
 * Spells out the absolute address; the size tag stays open and covers the rest.
 */
namespace KyrraSDK.UI;

public sealed class LinkNotOpenedString(Uri address) : MessageString
{
    protected override string Description =>
        $"Please open this address in a browser: \n <size=36>{KyrraSmartString.Literal(address.AbsoluteUri)}";
}
