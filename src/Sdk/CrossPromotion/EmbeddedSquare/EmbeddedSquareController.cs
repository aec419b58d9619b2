/*
 * Turns the next ready game of a placement's queue into an EmbeddedSquare. The result is null when
 * the unit has no data, the placement has no queue or no game is ready.
 */
namespace Norvella.CrossPromo;

/// <summary>Hands out square video ads that play inside the game's own interface.</summary>
public sealed class EmbeddedSquareController : AdUnitControllerBase
{
    public override AdUnit SupportedAdUnit => AdUnit.EmbeddedSquare;

    public override IAd? GetAdForPlacement(string? placement)
    {
        if (
            !IsAvailable
            || FindQueue(placement)?.GetNextReadyQueueElement(requireHostContent: false, requireAssetContent: true) is not { } game
        )
        {
            return null;
        }

        LogCreated("embedded square", game);
        // Relies on requireAssetContent above for localContentAssetUrl not being null.
        return new EmbeddedSquare(game.localContentAssetUrl!, DisplayedAdInfo.FromAdData(game, placement));
    }
}
