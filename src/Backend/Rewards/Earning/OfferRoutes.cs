/*
 * Lists the partners' offers and pays for them through web pages. List puts a ticket into each
 * offer's link; the page behind the link finds player and offer from the query, and its button
 * posts back to the same address. Complete records the offer, credits the player and shows the
 * page again in its completed state.
 */
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>The partners' offers. Each pays once, when the player completes it on its page.</summary>
internal static class OfferRoutes
{
    private const string Disclaimer = "This offer is make-believe and pays once.";

    private static readonly TimeSpan ticketLifetime = TimeSpan.FromDays(1);

    public static void Map(RewardsRouter router)
    {
        router.Get("deals", List);
        router.Page("offer", ShowPage);
        router.Form("offer", Complete);
    }

    private static object List(RewardsRequest request)
    {
        // One ticket serves the whole list, since it identifies only the player; the offer comes
        // from the id in the link.
        var ticket = request.Database.Issue(SecretKind.OfferTicket, request.Player.Id, ticketLifetime);
        return new { deals = request.Catalog.Offers.Select(offer => Describe(request.Player, offer, ticket)) };
    }

    private static object Describe(Player player, Offer offer, string ticket) =>
        new
        {
            id = offer.Id,
            name = offer.Name,
            description = offer.Description,
            shortDescription = offer.Description,
            instructions = string.Join(',', offer.Steps),
            disclaimer = Disclaimer,
            icon = RewardsAddresses.Picture(offer.Picture),
            amount = offer.Amount,
            networkEpc = offer.EarningsPerClick,
            currencyNameSingular = "QRIX",
            currencyNamePlural = "QRIX",
            trackingUrl = $"{RewardsAddresses.Pages}offer?id={Uri.EscapeDataString(offer.Id)}&ticket={ticket}",
            completed = player.CompletedOffers.Contains(offer.Id),
        };

    private static IResult ShowPage(RewardsRequest request)
    {
        var (player, offer) = Find(request);
        // The empty form action posts to the current URL, which keeps id and ticket in the query
        // for Complete.
        var action = player.CompletedOffers.Contains(offer.Id)
            ? Html.Of($"<p><b>Completed: {offer.Amount} QRIX are yours.</b> You can go back to the game.</p>")
            : Html.Of($"""<form method="post" action=""><button>Complete for {offer.Amount} QRIX</button></form>""");
        return Html.Page(offer.Name, Html.Of($"""<img src="pictures/{offer.Picture}" alt=""><p>{offer.Description}</p>{action}"""));
    }

    private static IResult Complete(RewardsRequest request)
    {
        var (player, offer) = Find(request);
        // Add returns false for an offer already in the set, so pressing the button twice or
        // reloading the result credits nothing more.
        if (player.CompletedOffers.Add(offer.Id))
            player.Credit(offer.Amount);
        return ShowPage(request);
    }

    /// <summary>
    /// A ticket that yields no player is refused with 403 before the offer is looked up, and an
    /// unknown id gives 404. Complete runs this twice in one request, directly and through
    /// ShowPage, so the lookup must not use the ticket up.
    /// </summary>
    private static (Player, Offer) Find(RewardsRequest request) =>
        (
            request.Database.FindPlayer(SecretKind.OfferTicket, request.Query("ticket"))
                ?? throw RequestRefusedException.Forbidden("This link has expired. Open the offer from the game again."),
            request.Catalog.Offers.FirstOrDefault(o => o.Id == request.Query("id")) ?? throw RequestRefusedException.NotFound("offer")
        );
}
