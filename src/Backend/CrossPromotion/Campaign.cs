namespace Driftrow.Backend.CrossPromotion;

/// <summary>The content of "campaign.json": the promoted games, and which of them each ad unit shows.</summary>
/// <param name="Id">Sent as the waterfall id.</param>
/// <param name="CreativesAddress">The server that the paths of pages and creatives are relative to.</param>
/// <param name="MoreGamesPage">The path of the page that lists all games.</param>
/// <param name="QueueNames">The queues that exist; all have the same content.</param>
/// <param name="Games">The promoted games.</param>
/// <param name="SplitAds">Pages that promote several games at once.</param>
/// <param name="Units">One queue for each ad unit.</param>
public sealed record Campaign(
    string Id,
    string CreativesAddress,
    string MoreGamesPage,
    string[] QueueNames,
    PromotedGame[] Games,
    SplitAd[] SplitAds,
    UnitQueue[] Units
);
