/*
 * Passes the placement, which may be null, to the base result.
 */
using Norvella.Advertisements;

namespace Norvella.CrossPromo.AdvertisementsProvider;

public sealed class MoreGamesResult(string? placement) : AdResultBase(placement), IMoreGamesAdResult;
