using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.CrossPromo;

/// <summary>Tracks a click and opens the game's web page, when the store could not be opened.</summary>
public sealed class ClickTargetWeb : ClickTarget
{
    public override int Priority => 99;

    public override async Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo)
    {
        if (!adInfo.AlreadyClicked)
            await TrackAll(adInfo.Clicks);
        if (!string.IsNullOrEmpty(adInfo.WebUrl))
            Links.Open(adInfo.WebUrl);
        return await base.ExecuteClick(adUnit, adInfo);
    }

    protected override bool MatchStoreUrl(string url) => false;
}
