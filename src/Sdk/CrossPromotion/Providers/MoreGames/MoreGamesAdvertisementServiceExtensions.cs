/*
 * Finds the controller registered for IMoreGamesAdResult; the cast yields null if there is none or
 * it has another type.
 */
using Norvella.Advertisements;

namespace Norvella.CrossPromo.AdvertisementsProvider;

public static class MoreGamesAdvertisementServiceExtensions
{
    public static ICrossPromoMoreGamesController? GetCrossPromoMoreGamesController(this IAdvertisementsService service) =>
        service.GetAdUnitController<IMoreGamesAdResult>() as ICrossPromoMoreGamesController;
}
