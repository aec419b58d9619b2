/*
 * Hands out icons from the placement's queue and remembers each one until it is destroyed.
 * GetAdForPlacement walks the queue, skips games that already have an icon, and lets CreateIcon
 * register the first free one; the icon's Destroy calls OnAdUnloaded, which frees the game again.
 */
namespace Norvella.CrossPromo;

/// <summary>Creates interactive icons, at most one at a time for each game.</summary>
public sealed class InteractiveIconsController : AdUnitControllerBase
{
    private readonly Dictionary<string, InteractiveIcon> icons = [];

    public override AdUnit SupportedAdUnit => AdUnit.InteractiveIcon;

    public override IAd? GetAdForPlacement(string? placement)
    {
        if (!IsAvailable || FindQueue(placement) is not { } queue)
            return null;
        string? firstIdentifier = null;
        // Bounded by the queue size: the first game may not be returned again if its next content is not downloaded yet.
        for (var visited = 0; visited < queue.Size; visited++)
        {
            if (queue.GetNextReadyQueueElement(requireHostContent: false, requireAssetContent: true) is not { } game)
                return null;
            // Meeting the first game again means a full round without a free one. With A and B in
            // use and C free, the walk advances past A and B and returns C; with all three in use,
            // it ends without an icon.
            if (visited == 0)
                firstIdentifier = game.internalIdentifier;
            else if (game.internalIdentifier == firstIdentifier)
                return null;
            // Hidden icons block their game too, since only OnAdUnloaded removes an entry.
            if (icons.Values.All(icon => icon.DisplayedAdInfo.PromotedAppId != game.internalIdentifier))
                return CreateIcon(game, placement);
            AdvanceQueue(placement);
        }

        return null;
    }

    internal void OnAdUnloaded(string adId)
    {
        Log.Info($"[CP] Icon with id {adId} has been unloaded.");
        icons.Remove(adId);
    }

    private InteractiveIcon CreateIcon(AdData game, string? placement)
    {
        var id = Guid.NewGuid().ToString();
        var path = game.localContentAssetUrl!;
        var icon = icons[id] = new InteractiveIcon(id, path, DisplayedAdInfo.FromAdData(game, placement), this);
        Log.Info($"[CP] Add icon id to icons. Id: {id} Uri: {path}.");
        // Moves on so that the next request starts at the following game.
        AdvanceQueue(placement);
        LogCreated("interactive icon", game);
        return icon;
    }
}
