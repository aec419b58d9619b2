/*
 * Plays banner shows from the script; hiding and destroying both end in Hidden, but only Hide
 * leaves an entry in Happened.
 */
using Norvella.Advertisements;

namespace Driftrow.Tests.Sdk;

internal sealed class ScriptedBanner : ScriptedProvider<IBannerAdResult>, IHideableAdProvider, IDestroyableAdProvider
{
    public void Hide()
    {
        Script.Current.Happened.Add("hide");
        Tell(AdState.Hidden);
    }

    public void Destroy() => Tell(AdState.Hidden);

    protected override IBannerAdResult CreateResult(string? placement) => new BannerAdResult(placement);
}
