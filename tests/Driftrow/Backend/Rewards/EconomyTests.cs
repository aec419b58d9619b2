/*
 * Checks what the rewards service pays out, what it charges and when it refuses. The tests earn
 * and spend as a client would, through the RewardsServer helpers, and then compare balances,
 * prices and waiting times with exact numbers. Many rules depend on time, so the tests move the
 * server's clock by hand or let Play move it before each report of play time. A player starts with
 * no points unless the test grants some, so a balance at the end is the sum of what the test
 * itself caused.
 */
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Driftrow.Backend.Rewards;

namespace Driftrow.Tests.Backend.Rewards;

public sealed class EconomyTests : IDisposable
{
    private readonly RewardsServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public async Task A_key_pays_once_and_only_its_owner_for_its_purpose()
    {
        var player = await server.Account();
        var thief = await server.Guest();
        // The key is tried by another player and for another purpose first. Neither attempt may
        // use it up, since the owner's claim afterwards still has to succeed.
        var key = await player.Signature("earn");
        Assert.Equal(403, (await thief.Post("earn", key)).Status);
        Assert.Equal(403, (await player.Post("dailyStreak", key)).Status);
        Assert.Equal(200, (await player.Post("earn", key)).Status);
        Assert.Equal(403, (await player.Post("earn", key)).Status);
        Assert.Equal((2, 0), (await player.Balance(), await thief.Balance()));
    }

    [Fact]
    public async Task Ten_claims_at_once_pay_once()
    {
        var player = await server.Account();
        // Preparation for the claims below: three reports make 903 seconds of play, enough for the
        // piggy bank, and the POST readies a chest for the GET to claim.
        await player.Play(reports: 3);
        await player.Post("treasure");
        var earnKey = await player.Signature("earn");
        var offer = (string)(await player.Get("deals")).Json["deals"]![0]!["trackingUrl"]!;
        // The earn claims share one key, while each streak claim fetches its own. There the key
        // cannot stop a repetition, so the streak's own waiting time has to.
        Func<Task>[] claims =
        [
            () => player.Post("earn", earnKey),
            async () => await player.Post("dailyStreak", await player.Signature("dailyStreak")),
            () => player.Post("piggyBanks/driftrow"),
            () => player.Get("treasure"),
            () => server.Send("POST", offer, ""),
        ];
        // WhenAll starts all fifty requests before it waits for any, so that they overlap on the
        // server.
        await Task.WhenAll(claims.SelectMany(claim => Enumerable.Range(0, 10).Select(_ => claim())));
        // Each kind of claim counts once, 172 points in all.
        Assert.Equal(2 + 5 + 100 + 25 + 40, await player.Balance());
    }

    /// <summary>
    /// Guests may not shop, whatever they hold. For an account, 149 points fall short of the
    /// picnic's price of 150, while 150 are too many for a deposit, which must leave something to
    /// pay. Deposits of 0 and 0.5 are refused too. The last case sends the negative amount from the
    /// shared body.
    /// </summary>
    [Theory]
    [InlineData(false, 5000, "shop/buy/prize-picnic", 403)]
    [InlineData(false, 100, "shop/deposit/prize-picnic", 403)]
    [InlineData(false, 5000, "avatars/buy", 403)]
    [InlineData(true, 149, "shop/buy/prize-picnic", 409)]
    [InlineData(true, 5000, "shop/buy/prize-crown", 409)]
    [InlineData(true, 0, "shop/deposit/prize-picnic", 409)]
    [InlineData(true, 0.5, "shop/deposit/prize-picnic", 409)]
    [InlineData(true, 150, "shop/deposit/prize-picnic", 409)]
    [InlineData(true, 39, "avatars/buy", 409)]
    [InlineData(true, 39, "avatars/select/avatar-penguin", 403)]
    [InlineData(true, 39, "piggyBanks/driftrow", 409)]
    [InlineData(true, 39, "users/addBalance", 400)]
    public async Task A_refused_request_leaves_the_balance(bool hasAccount, double balance, string path, int status)
    {
        var player = hasAccount ? await server.Account() : await server.Guest();
        await player.Post("users/addBalance", new { amount = balance });
        // One body serves all paths: only some of them need the avatar or the amount.
        Assert.Equal(status, (await player.Post(path, new { avatarId = "avatar-penguin", amount = -50 })).Status);
        Assert.Equal(balance, await player.Balance());
    }

    [Fact]
    public async Task A_deposit_takes_the_whole_balance_and_the_rest_costs_its_price_rounded_down()
    {
        var player = await server.Account(balance: 50.01);
        var prize = await player.Post("shop/deposit/prize-picnic");
        // 150 - 50.01 leaves 99.99 to pay, and 50.01 / 150 is a discount of 33.34 percent.
        Assert.Equal((99.99, 33.34, 0), (prize.Number("newPrice"), prize.Number("discount"), await player.Balance()));
        await player.Post("users/addBalance", new { amount = 99 });
        // The remaining 99.99 is rounded down, so 99 points are enough and nothing is left.
        Assert.Equal(0, (await player.Post("shop/buy/prize-picnic")).Number("balance"));
        var next = (await player.Get("shop")).Json["products"]![0]!;
        // The deposit is used up with the purchase: the next picnic costs the full 150 again.
        Assert.Equal((150, 4), ((double)next["newPrice"]!, next["vouchers"]!.AsArray().Count));
        Assert.Contains("Your prize: Beach Picnic", (await server.Send("GET", RewardsAddresses.Pages + "mailbox")).Body);
    }

    [Fact]
    public async Task Two_raffles_are_always_open_and_a_past_round_takes_no_entries()
    {
        var player = await server.Account(balance: 100);
        var entry = new { rewardId = (string)(await player.Get("userRewards")).Json[0]!["id"]! };
        Assert.Equal(1, (await player.Post("userRewards", entry)).Number("myEntries"));
        // After 400 days the round that was entered is over. Its id is no longer found, yet new
        // raffles have taken its place.
        server.Now += TimeSpan.FromDays(400);
        Assert.Equal(404, (await player.Post("userRewards", entry)).Status);
        Assert.Equal(
            2,
            (await player.Get("userRewards")).Json.AsArray().Count(raffle => (DateTimeOffset)raffle!["drawDate"]! > server.Now)
        );
        // The one accepted entry cost 25 points; the refused one cost nothing.
        Assert.Equal(75, await player.Balance());
    }

    [Fact]
    public async Task The_streak_pays_seven_days_twenty_hours_apart_and_begins_again()
    {
        var player = await server.Account();
        // The eighth claim pays 5 again, as the first day did.
        foreach (var reward in new[] { 5, 10, 20, 30, 50, 75, 150, 5 })
        {
            server.Now += TimeSpan.FromHours(1);
            Assert.Equal(reward, (await player.Post("dailyStreak", await player.Signature("dailyStreak"))).Number("reward"));
            // 19 hours after a claim the next one is still refused. The hour at the start of the
            // next round completes the twenty.
            server.Now += TimeSpan.FromHours(19);
            Assert.Equal(409, (await player.Post("dailyStreak", await player.Signature("dailyStreak"))).Status);
        }

        // The clock stands 19 hours after the eighth claim, so one hour is left for the next day.
        // That claim was day one of a new streak, which leaves six days.
        Assert.Equal([1, 0, 0, 0, 0, 0], (await player.Get("dailyStreak")).Json.AsArray().Select(day => (double)day!["timeLeft"]!));
        // Eight claims were made, but the history holds only the one of the current streak.
        Assert.Single((await player.Get("dailyStreak/history?limt=7")).Json.AsArray());
    }

    [Fact]
    public async Task The_piggy_bank_counts_the_time_of_one_lost_report_and_rests_after_breaking()
    {
        var player = await server.Account();
        await player.Play(reports: 1, secondsEach: 3600);
        // An hour without a report counts as 602 seconds, two intervals of 301. Of the 15 minutes
        // needed, about 4.97 are left.
        Assert.Equal(15 - (602 / 60.0), (await player.Get("piggyBanks")).Number("playTimeLeft"), 6);
        await player.Play(reports: 1);
        // Another 301 seconds make 903, just over 15 minutes. The first break gives an avatar and
        // no other item.
        Assert.Equal("avatar", (string?)(await player.Post("piggyBanks/driftrow")).Json["items"]!.AsArray().Single()!["type"]);
        Assert.Equal(2, (await player.Get("avatars/user")).Json.AsArray().Count);
        await player.Play(reports: 3, secondsEach: 3600);
        var resting = await player.Get("piggyBanks");
        // Three hours have passed since the break and one is left, so the bank rests for four,
        // however much is played meanwhile.
        Assert.Equal((1, false), (resting.Number("canClaimAfter"), (bool)resting.Json["canClaim"]!));
        // Sets enough play time and a claim long past, so that the second break need not wait.
        await player.Post("piggyBanks/test", new { piggyBankPlayTime = 60, lastClaim = "2012-11-04T14:51:06.157Z" });
        Assert.Equal(
            ["giftCard", "inGameCurrency"],
            (await player.Post("piggyBanks/driftrow")).Json["items"]!.AsArray().Select(item => (string)item!["type"]!)
        );
        // The second break took 10 percent off the picnic: 150 becomes 135.
        Assert.Equal(135, (double)(await player.Get("shop")).Json["products"]![0]!["newPrice"]!);
    }

    [Fact]
    public async Task Claims_made_while_the_clock_was_ahead_count_as_made_when_it_is_set_back()
    {
        var player = await server.Account();
        await player.Play(reports: 3);
        await player.Post("piggyBanks/driftrow");
        await player.Post("dailyStreak", await player.Signature("dailyStreak"));
        server.Now -= TimeSpan.FromDays(40);
        // This request lets the server see the earlier time and move both claims back to it.
        // Without it, the server would first notice an hour later, and the waits below would come
        // out an hour longer.
        await player.Get("piggyBanks");
        server.Now += TimeSpan.FromHours(1);
        // One hour of the piggy bank's four has passed, and one of the streak's twenty.
        Assert.Equal(3, (await player.Get("piggyBanks")).Number("canClaimAfter"));
        Assert.Equal(19, (double)(await player.Get("dailyStreak")).Json[0]!["timeLeft"]!);
    }

    [Fact]
    public async Task A_repeated_claim_of_a_chest_gets_the_same_response_and_pays_nothing_more()
    {
        var player = await server.Guest();
        await player.Post("treasure");
        var first = await player.Get("treasure");
        var balance = await player.Balance();
        // The second claim must repeat the first response word for word, and the balance must stay
        // as it was.
        Assert.Equal((first.Body, balance), ((await player.Get("treasure")).Body, await player.Balance()));
        Assert.True(balance > 0);
    }

    [Fact]
    public async Task The_first_chest_wins_and_then_two_of_three()
    {
        var player = await server.Guest();
        var prizes = new List<int>();
        for (var i = 0; i < 7; i++)
        {
            await player.Post("treasure");
            prizes.Add((await player.Get("treasure")).Json["prizes"]!.AsArray().Count);
        }

        // Zero prizes is a lost chest. After the first win, the chests come in threes with one
        // loss each: 3, 1, 0 and 2, 3, 0.
        Assert.Equal([2, 3, 1, 0, 2, 3, 0], prizes);
    }

    [Fact]
    public async Task The_mission_code_unlocks_after_15_minutes_and_works_once_that_day()
    {
        var player = await server.Guest();
        await player.Play(reports: 2);
        // Two reports are 602 seconds, short of the 900 needed; the third brings 903.
        Assert.Equal(409, (await player.Post("discord/code")).Status);
        await player.Play(reports: 1);
        var form = "code=" + (await player.Post("discord/code")).Text("code");
        // The form is sent without a token, so the code alone has to lead to the player.
        Assert.Equal(200, (await server.Send("POST", RewardsAddresses.Pages + "invite", form)).Status);
        Assert.Equal(400, (await server.Send("POST", RewardsAddresses.Pages + "invite", form)).Status);
        Assert.True((bool)(await player.Post("discord/getUserMissions")).Json["allUserMissions"]![0]!["claimed"]!);
        server.Now += TimeSpan.FromDays(1);
        Assert.Empty((await player.Post("discord/getUserMissions")).Json["allUserMissions"]!.AsArray());
    }

    [Fact]
    public async Task The_player_climbs_the_boards_among_twenty_rivals()
    {
        var player = await server.Account(balance: 8000);
        await player.Play(reports: 3);
        var byPoints = (await player.Get("leaderboards/leaderboard?gameId=driftrow&type=spark")).Json.AsArray();
        var byScore = (await player.Get("leaderboards/leaderboard?gameId=driftrow&type=score")).Json.AsArray();
        // Twenty rivals and the player make 21 rows. With 8000 points the player is second; with a
        // score of 9, three reports of 3 each, second to last.
        Assert.Equal((21, "New Sailor", 9), (byPoints.Count, (string?)byPoints[1]!["name"], (int)byScore[19]!["total"]!));
    }
}
