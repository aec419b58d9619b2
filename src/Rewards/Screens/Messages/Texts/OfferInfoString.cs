namespace KyrraSDK.UI;

/// <summary>Explains an offer. Each comma of its instructions begins a bullet, each asterisk a bullet in italics.</summary>
public sealed class OfferInfoString(EarnItem item, string iconUrl, Texture? defaultIcon) : MessageString
{
    private const int MaxInstructionsLength = 1000;
    private const int MaxDisclaimerLength = 200;
    private const string Bullet = "<indent=0%>- <indent=5%> ";

    public readonly string iconUrl = iconUrl;
    public readonly Texture? defaultIcon = defaultIcon;

    protected override string Description =>
        Bullet
        + KyrraSmartString
            .Literal(item.instructions.Truncate(MaxInstructionsLength))
            .Replace(",", $"\n <br>  {Bullet}")
            .Replace("*", $"\n <br> {Bullet}<i>");

    protected override string Disclaimer => "<color=#FF501E>" + KyrraSmartString.Literal(item.disclaimer.Truncate(MaxDisclaimerLength));
}
