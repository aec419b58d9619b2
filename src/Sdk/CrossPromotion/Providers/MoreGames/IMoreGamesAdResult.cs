/*
 * Marks More Games results with their ad unit name, adding no members.
 */
using Norvella.Advertisements;

namespace Norvella.CrossPromo.AdvertisementsProvider;

[AdUnitName("CrossPromoMoreGames")]
public interface IMoreGamesAdResult : IAdResult;
