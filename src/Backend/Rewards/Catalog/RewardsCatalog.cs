/*
 * Holds the platform's fixed content and tuning values, which the routes read through the
 * request's Catalog. Every top-level property is required and can be set only at creation, so a
 * catalogue has all its sections from the start. Creating one does not validate it: Check has to
 * be called separately, with the folder that holds the pictures.
 */
using System.IO;
using Driftrow.Backend.Data;

namespace Driftrow.Backend.Rewards;

/// <summary>The content of "rewards.json": the catalogues and tuning values of the rewards platform. Amounts are in QRIX.</summary>
public sealed record RewardsCatalog
{
    public required string GameId { get; init; }

    /// <summary>The API key that the identity service requires as a query parameter.</summary>
    public required string IdentityKey { get; init; }

    /// <summary>
    /// Given to new guests. A provider login takes a player who still has this name as unnamed and
    /// replaces it.
    /// </summary>
    public required string DefaultPlayerName { get; init; }

    public required PublicSettings Settings { get; init; }

    public required EarningRules Earning { get; init; }

    public required PiggyBankRules PiggyBank { get; init; }

    /// <summary>
    /// The name is what the client sends as "method", and its lower-case form is part of the page
    /// address and of stored logins. Renaming a provider therefore cuts its players off from their
    /// accounts.
    /// </summary>
    public required IReadOnlyList<Provider> Providers { get; init; }

    public required IReadOnlyList<Prize> Prizes { get; init; }

    public required IReadOnlyList<Raffle> Raffles { get; init; }

    /// <summary>All avatars. Every player owns the first one from the start.</summary>
    public required IReadOnlyList<Avatar> Avatars { get; init; }

    public required IReadOnlyList<Treasure> Treasures { get; init; }

    public required IReadOnlyList<Offer> Offers { get; init; }

    public required PromotedGame PromotedGame { get; init; }

    public required QuestPrize QuestPrize { get; init; }

    public required IReadOnlyList<LeaderboardEvent> Events { get; init; }

    public required IReadOnlyList<Rival> Rivals { get; init; }

    /// <summary>
    /// Gathers everything that has an id and a picture into one list, so the shared rules are
    /// written once. Providers, the promoted game and the quest prize have no amount and enter with
    /// 0, which passes the amount rule.
    /// </summary>
    internal void Check(DataCheck check, string picturesFolder)
    {
        // Ids must be unique across all lists, because the client stores prices by id alone.
        (string Id, double Amount, string Picture)[] entries =
        [
            .. Prizes.Select(p => (p.Id, p.Price, p.Picture)),
            .. Raffles.Select(r => (r.Id, r.Price, r.Picture)),
            .. Avatars.Select(a => (a.Id, a.Price, a.Picture)),
            .. Treasures.Select(t => (t.Id, t.Amount, t.Picture)),
            .. Offers.Select(o => (o.Id, o.Amount, o.Picture)),
            .. Providers.Select(p => (p.Name, 0, p.Picture)),
            (PromotedGame.Id, 0, PromotedGame.Picture),
            (QuestPrize.Id, 0, QuestPrize.Picture),
        ];
        check.RequireUnique(entries.Select(entry => entry.Id));
        foreach (var (id, amount, picture) in entries)
        {
            // Zero is allowed, so an entry can be free.
            check.Require(amount >= 0, $"the amount of '{id}' is negative", id);
            check.Require(File.Exists(Path.Combine(picturesFolder, picture)), $"unknown picture '{picture}'", picture);
        }

        foreach (var raffle in Raffles)
            check.Require(raffle.Days > 0, $"'{raffle.Id}' must last at least a day", raffle.Id);
        check.Require(Avatars.Count > 0, "there must be an avatar", "avatars");
        check.Require(Treasures.Count > 0, "there must be a treasure", "treasures");
        // Both bounds are strict. With a roll time of 30 minutes a pending time of 10 passes, but
        // 30 fails, because the old chest would still be there when the next one comes.
        check.Require(
            Settings.TreasurePendingTime > 0 && Settings.TreasurePendingTime < Settings.TreasureRollTime,
            "a chest must disappear before the next one comes, because only the newest is paid",
            "treasurePendingTime"
        );
        check.Require(Earning.StreakRewards.Count > 0, "the streak must have a day", "streakRewards");
        // One negative value is enough to pull the minimum below zero. The two appended rewards
        // also keep Min from throwing on an empty streak list.
        check.Require(Earning.StreakRewards.Append(Earning.Harvest).Append(Earning.TestAd).Min() >= 0, "a reward is negative", "earning");
        check.Require(PiggyBank is { Points: >= 0, DiscountPercent: >= 0 }, "a reward is negative", "piggyBank");
    }

    /// <summary>The values returned by "settings/public". All times are in minutes.</summary>
    public sealed record PublicSettings(string CompanyEmail, double MinTotalPlayTime, double TreasureRollTime, double TreasurePendingTime);
}
