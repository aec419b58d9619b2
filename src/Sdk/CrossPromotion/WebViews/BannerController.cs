namespace Norvella.CrossPromo;

public sealed class BannerController : AdUnitControllerBase
{
    public override AdUnit SupportedAdUnit => AdUnit.Banner;
}
