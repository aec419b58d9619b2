/*
 * Serves the More Games unit through CrossPromoProviderBase, whose IsOfflineFill is false for it
 * while no ad is held.
 */
using Norvella.CrossPromo;
using Norvella.CrossPromo.AdvertisementsProvider;

namespace Norvella.Advertisements.CrossPromoProvider;

public sealed class CrossPromoMoreGamesProvider : CrossPromoProviderBase<IMoreGamesAdResult>
{
    public override AdUnit AdUnit => AdUnit.MoreGames;

    protected override IMoreGamesAdResult CreateResult(string? placement) => new MoreGamesResult(placement);
}
