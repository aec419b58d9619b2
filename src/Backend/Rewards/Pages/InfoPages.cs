/*
 * Builds the pages that only display data. The wallet is personal: the API route of the same name
 * hands out a link with a ticket, and the page finds its player from that ticket. The dashboard,
 * mailbox and text pages read no player at all. Markup is assembled from small fragments through
 * Html.Of, which encodes plain values and inserts finished fragments unchanged.
 */
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>The read-only pages: wallet, web dashboard, mailbox, terms, privacy and support.</summary>
internal static class InfoPages
{
    private static readonly TimeSpan ticketLifetime = TimeSpan.FromHours(1);

    public static void Map(RewardsRouter router)
    {
        // Shares its name with the page below, but this one is the API route: it requires the
        // player's token and returns a link that works for an hour without it.
        router.Get(
            "wallet",
            r => new
            {
                link = $"{RewardsAddresses.Pages}wallet?ticket={r.Database.Issue(SecretKind.WalletTicket, r.Player.Id, ticketLifetime)}",
            }
        );
        router.Page("wallet", Wallet);
        router.Page("dashboard", Dashboard);
        router.Page("mailbox", MailboxPage);
        router.Page(
            "terms",
            _ =>
                TextPage(
                    "Terms",
                    "QRIX, prizes, raffles and offers are part of the game.",
                    "They can't be bought, sold or redeemed, and no raffle is ever drawn."
                )
        );
        router.Page(
            "privacy",
            _ =>
                TextPage(
                    "Privacy",
                    "Your name, address, points and play time are kept in a file beside your saved game.",
                    "Nothing is sent anywhere, and no e-mail is ever written."
                )
        );
        router.Page(
            "support",
            _ =>
                TextPage(
                    "Help with offers",
                    "Open an offer in the game and press the button on its page.",
                    "The QRIX show up the next time the Earn page loads its offers. Each offer pays once."
                )
        );
    }

    /// <summary>
    /// Each paragraph is encoded on its own first. The sequence is then passed as a value of an
    /// interpolated string, where Html.Of joins the fragments without encoding their tags again.
    /// </summary>
    private static IResult TextPage(string title, params string[] paragraphs) =>
        Html.Page(title, Html.Of($"{paragraphs.Select(text => Html.Of($"<p>{text}</p>"))}"));

    private static IResult Wallet(RewardsRequest request)
    {
        var player =
            request.Database.FindPlayer(SecretKind.WalletTicket, request.Query("ticket"))
            ?? throw RequestRefusedException.Forbidden("This link has expired. Open the wallet from the game again.");
        // Cards follow the catalog's order, not the order of purchase. The filter also guarantees
        // that the count lookup below finds its key.
        var prizes = request
            .Catalog.Prizes.Where(p => player.Purchases.ContainsKey(p.Id))
            .Select(p => Card(p.Picture, p.Name, $"Bought: {player.Purchases[p.Id]}"));
        // The balance is rounded down, so 99.9 shows as 99 and the page never promises a point the
        // player does not have yet.
        return Html.Page(
            "Wallet",
            Html.Of(
                $"""
                <img src="pictures/{AvatarRoutes.Selected(request.Catalog, player).Picture}" alt="">
                <h2>{player.Name}</h2><p><b class="balance">{Math.Floor(
                    player.Balance
                )}</b> QRIX and <b>{player.Flames}</b> flames</p>{prizes}
                """
            )
        );
    }

    /// <summary>
    /// Prices are the catalog's full prices; deposits are not considered, because the page does not
    /// know the player.
    /// </summary>
    private static IResult Dashboard(RewardsRequest request) =>
        Html.Page(
            "Web dashboard",
            Html.Of(
                $"""
                <p>Harvest, play and come back daily to earn QRIX. Spend them in the game's shop:</p>
                {request.Catalog.Prizes.Select(p => Card(p.Picture, p.Name, $"{p.Price} QRIX. {p.Description}"))}
                <p><a href="mailbox">Mailbox</a> · <a href="terms">Terms</a> · <a href="privacy">Privacy</a></p>
                """
            )
        );

    private static IResult MailboxPage(RewardsRequest request)
    {
        // Without this case the page would have a heading and nothing below it.
        if (request.Mailbox.Emails.Count == 0)
            return TextPage("Mailbox", "No letters yet. Passcodes and prize letters arrive here, until the game is closed.");
        // A letter without a passcode passes null into the markup, which is rendered as empty
        // text.
        static Html Show(Mailbox.Email email) =>
            Html.Of(
                $"""
                <article><div><h2>{email.Subject}</h2><small>To {email.To}</small>
                {(
                    email.Passcode == null ? null : Html.Of($"""<b class="code">{email.Passcode}</b>""")
                )}<p>{email.Text}</p></div></article>
                """
            );
        return Html.Page("Mailbox", Html.Of($"{request.Mailbox.Emails.Select(Show)}"));
    }

    /// <summary>
    /// The text is a FormattableString so that its values are still separate when Html.Of encodes
    /// them. Its literal part is used as markup, so variable text belongs in the placeholders.
    /// </summary>
    private static Html Card(string picture, string title, FormattableString text) =>
        Html.Of($"""<article><img src="pictures/{picture}" alt=""><div><h2>{title}</h2><p>{Html.Of(text)}</p></div></article>""");
}
