namespace Norvella.CrossPromo;

/// <summary>The games of a split-screen page that were seen.</summary>
public sealed class WebAppImpressEvent
{
    public WebEventData[] data = [];
}
