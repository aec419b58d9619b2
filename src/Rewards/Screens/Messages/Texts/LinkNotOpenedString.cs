namespace KyrraSDK.UI;

public sealed class LinkNotOpenedString(Uri address) : MessageString
{
    protected override string Description =>
        $"Please open this address in a browser: \n \n <size=34>{KyrraSmartString.Literal(address.AbsoluteUri)}";
}
