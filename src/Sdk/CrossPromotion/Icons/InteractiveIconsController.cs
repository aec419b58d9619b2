namespace Norvella.CrossPromo;

public sealed class InteractiveIconsController : AdUnitControllerBase
{
    public override AdUnit SupportedAdUnit => AdUnit.InteractiveIcon;
}
