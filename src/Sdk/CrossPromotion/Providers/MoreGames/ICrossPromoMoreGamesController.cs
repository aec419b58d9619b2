/*
 * Types the ad service's generic controller to IMoreGamesAdResult, adding no members.
 */
using Norvella.Advertisements;

namespace Norvella.CrossPromo.AdvertisementsProvider;

public interface ICrossPromoMoreGamesController : IAdUnitController<IMoreGamesAdResult>;
