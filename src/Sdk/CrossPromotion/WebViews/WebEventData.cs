namespace Norvella.CrossPromo;

/// <summary>One game of a split-screen page, with the click or impression endpoints of the event.</summary>
public sealed class WebEventData
{
    public string[] links = [];
    public string platformId = "";
}
