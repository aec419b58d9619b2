/*
 * Tests the pages of the dashboard: daily streak, offers, avatars, player name, rank and the
 * promoted game, along with messages for failed requests and unopened links. A test typically
 * opens a tab, clicks, lets the requests settle and compares the cards with the balance or the
 * user record. Most run against the test platform, whose catalog and state they change through
 * Platform. Where a certain failure, delay or order of answers matters, a ScriptedApi takes over
 * single paths.
 */
using Driftrow.Backend;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class PageTests : DashboardApp
{
    [Fact]
    public void A_claimed_day_pays_and_the_next_one_counts_down_until_it_can_be_claimed()
    {
        // Shortens a streak day from hours to 30 s, so that the second day comes due during the
        // test. The catalog has to change before the game loads the streak.
        StartWithAccount(
            0,
            prepare: static _ =>
                Platform.Catalog.Value = Platform.Catalog.Value with
                {
                    Earning = Platform.Catalog.Value.Earning with { StreakHours = 30 / 3600.0 },
                }
        );
        OpenTab("Quests");
        var strip = Scenes.FindFirst<KyrraUIDailyStreak>()!;
        Press("Claim");
        Settle();
        Assert.Equal((5, 7, true), (Balance, strip.items.Count, strip.items[0].claimedOverlay.IsActive));
        // Press and Settle have used about 5 of the 30 s, so the counter must be in the twenties.
        Assert.Matches(@"^Day 2\|10\|0:0:2\d$", TextOf(strip.items[1]));
        Assert.DoesNotContain("[Claim]", App.ScreenText);
        Assert.Contains("1", ValuesOf("Daily_streak_claimed"));

        // The claim's window of 60 s is still open, so the second one is refused and can be tried again.
        Until(() => strip.items[1].availableOverlay.IsActive, 40);
        Press(strip.items[1].claimButton);
        Assert.Equal((true, false), (strip.items[1].claimButton.IsUsable, strip.items[1].loadingOverlay.IsActive));
    }

    [Fact]
    public void Claims_and_provider_logins_that_fail_say_so()
    {
        StartWithAccount(0);
        // The login below picks a provider from this configuration, which could not be loaded once
        // the platform is failing.
        Await(KyrraSettings.GetAuthConfig());
        OpenTab("Quests");
        Platform.State = ServiceState.Failing;
        Press("Claim");
        Until(() => App.ScreenText.Contains("check your balance"));
        App.PressKey(Key.Escape);
        PlayerAPI.LoginAuth(KyrraSettings.authObjects!.list[2], isSignup: false);
        Until(() => App.ScreenText.Contains("try again shortly"));
    }

    [Fact]
    public void An_address_that_no_program_opens_is_shown_and_can_be_copied()
    {
        StartAsGuest();
        Device.HasBrowser = false;
        Links.Open(KyrraSettings.Required.mailboxUrl);
        Until(() => App.ScreenText.Contains("/open/"));
        Press("Copy");
        // The port differs from run to run, so only the form of the address is checked.
        Assert.Matches(@"^http://127\.0\.0\.1:\d+/open/\w+$", Clipboard.Text);
        Assert.False(IsMessageOpen);
    }

    [Fact]
    public void The_banner_plays_the_promoted_game_and_opens_its_store_page()
    {
        StartAsGuest();
        OpenTab("Quests");
        var banner = Scenes.FindFirst<KyrraUICrossPromo>()!;
        // The pictures arrive some time after the page opens.
        Until(() => banner.gifDisplay.Texture != null);
        var frame = banner.gifDisplay.Texture;
        Press(banner.playButton);
        // Press runs the game for half a second, in which the animation must have moved on to
        // another texture.
        Assert.NotSame(frame, banner.gifDisplay.Texture);
        Assert.Contains("Coral Kitchen", Browser.Read(Device.Opened.Single()));
    }

    [Fact]
    public void Offers_are_pinned_then_ordered_and_a_completed_one_brings_its_points()
    {
        StartWithAccount(0);
        OpenTab("Earn");
        var list = Scenes.FindFirst<KyrraUIEarnList>()!;
        Assert.Equal(
            ["Harbour Survey", "Chart Club", "Duck Derby", "Crab Count", "Mango Bar"],
            list.GetAllInChildren<KyrraUiEarnItem>().Select(static card => card.currentItem!.name)
        );
        // The help card has to stay the last child, after the offers.
        Assert.Same(list.helpItem.Transform, list.Transform.GetChild(list.Transform.ChildCount - 1));
        Press(list.items[0].openButton);
        Assert.Matches(@"- +Open the survey\s+- +Tell us about your raft", App.ScreenText);
        Press("Let's go!");
        Assert.False(IsMessageOpen);
        Assert.Contains("Complete for 30 QRIX", Browser.Read(Device.Opened.Single()));
        Assert.Contains("Harbour Survey", ValuesOf("User_Started_Offerwall"));

        // Posting to the tracking address completes the offer, as its page in the browser would.
        Send(WebCall.Post(list.items[0].currentItem!.trackingUrl, ""));
        OpenTab("Rank");
        // Nothing is refreshed by hand here. Coming back to Earn after 30 s must bring both the 30
        // points and the completed offer.
        App.Run(30);
        OpenTab("Earn");
        Assert.Equal((30, 1), (Balance, list.numCompleted));
        // A completed offer no longer opens its description.
        Press(list.items[0].openButton);
        Assert.False(IsMessageOpen);
        Press(list.helpItem.target);
        // The help address must end with the id of the current player.
        Assert.EndsWith($"playerid={PlayerAPI.currentUser!.id}", Browser.AddressOf(Device.Opened[^1]).Query);
    }

    [Fact]
    public void After_a_login_no_offer_of_the_guest_is_left()
    {
        StartAsGuest();
        OpenTab("Earn");
        var list = Scenes.FindFirst<KyrraUIEarnList>()!;
        // Tracking addresses differ from player to player, so they reveal cards that were kept
        // from the guest.
        var guest = list.items.ConvertAll(static card => card.currentItem!.trackingUrl);
        SignIn();
        Assert.Equal(guest.Count, list.items.Count);
        Assert.DoesNotContain(list.items, card => guest.Contains(card.currentItem!.trackingUrl));

        // With no offers in the catalog, the next login must empty the list and not leave the old
        // cards standing.
        Platform.Catalog.Value = Platform.Catalog.Value with { Offers = [] };
        SignIn();
        Assert.Empty(list.items);

        void SignIn()
        {
            // The realtime clock makes the token different at each call. The tokens must be stored
            // before LoginUser, which logs in with them.
            Assert.True(PlayerAPI.StoreTokens(Post("auth/integrity", ("integrityToken", $"{Clock.Realtime}")), LoginRoute.Device));
            PlayerAPI.LoginUser();
            Settle();
        }
    }

    [Fact]
    public void An_avatar_is_picked_out_bought_with_an_exact_balance_and_equipped()
    {
        StartWithAccount(0);
        OpenTab("Player");
        var cards = Scenes.FindFirst<UIAvatarList>()!.avatarItems;
        // With a balance of 0 the avatar can be selected to look at it, but not bought.
        Press(cards[2].selectButton);
        Assert.False(cards[2].buyButton.IsUsable);
        Press(cards[1].selectButton);
        // Selecting one card must close the selection of the other.
        Assert.False(cards[2].selectedSetup.IsActive);
        // 40 is exactly the price of the Penguin, so the purchase must be allowed at equality and
        // leave 0.
        AddBalance(40);
        Press(cards[1].buyButton);
        Assert.Matches("40 QRIX gems +for +Penguin +avatar", App.ScreenText);
        Press("Confirm");
        Settle();
        Press("Great!");
        Assert.Equal(("Current", "Equip", 0), (TextOf(cards[0]), TextOf(cards[1]), Balance));
        Press(cards[1].equipButton);
        Settle();
        Assert.Equal(("Equip", "Current"), (TextOf(cards[0]), TextOf(cards[1])));

        // As after a login, whose current avatar may arrive last.
        Post("avatars/select/" + cards[0].currentdata!.id);
        // The choice was made on the server only. Refreshing just the current avatar must be
        // enough to change both cards.
        UserDataManager.RefreshData<AvatarGetCurrent>();
        Settle();
        Assert.Equal(("Current", "Equip"), (TextOf(cards[0]), TextOf(cards[1])));
        Assert.All(cards, static card => Assert.NotNull(card.icon[0].Texture));
    }

    [Fact]
    public void An_avatar_that_is_being_bought_is_not_offered_again()
    {
        StartWithAccount(40);
        // The purchase is refused after 5 s, which leaves time to look at the card while the
        // request is under way.
        new ScriptedApi(KyrraSettings.baseUrl + "avatars/buy").Answer("POST avatars/buy", "", 400, delay: 5);
        OpenTab("Player");
        var card = Scenes.FindFirst<UIAvatarList>()!.avatarItems[1];
        Press(card.selectButton);
        Press(card.buyButton);
        Press("Confirm");
        // The refreshed balance still covers the price, but must not free the button during the
        // purchase.
        UserDataManager.RefreshWhenAllowed<User>();
        App.Run(3);
        Assert.False(card.buyButton.IsUsable);
        // The first check comes about 3.5 s after the confirmation, the second about 6.5 s after
        // it, when the refusal has arrived.
        App.Run(3);
        Assert.True(card.buyButton.IsUsable);
    }

    [Fact]
    public void A_name_being_typed_survives_a_refresh_and_a_refused_rename_is_undone()
    {
        StartAsGuest();
        OpenTab("Player");
        var field = Scenes.FindFirst<KyrraUIPlayerUI>()!.playerName;
        Press("Edit");
        App.Type(" Åsa");
        // Refreshes the user record while the field is being edited; the typed " Åsa" must not be
        // overwritten by the stored name.
        AddBalance(1);
        App.PressKey(Key.Enter);
        Settle();
        OpenTab("Shop");
        OpenTab("Player");
        Assert.Equal(("New Sailor Åsa", "New Sailor Åsa"), (field.Text, PlayerAPI.currentUser!.name));

        // This rename comes only seconds after the last one and is refused.
        Press("Edit");
        App.Type("!");
        App.ClickOn("Edit");
        Assert.Equal("failed!", field.Text);
        // Editing again while "failed!" is shown must start from the real name, not from the
        // message.
        Press("Edit");
        Assert.Equal("New Sailor Åsa", field.Text);
        App.Type("?");
        App.PressKey(Key.Escape);
        App.Step();
        Assert.Equal("New Sailor Åsa", field.Text);
        // Looks once more after 3.2 s, in case something left over from the failure still changes
        // the field.
        App.Run(3.2);
        Assert.Equal("New Sailor Åsa", field.Text);

        // The platform changes the name, but its response is lost.
        App.Run(20);
        var api = new ScriptedApi(KyrraSettings.baseUrl + "users/me");
        api.Answer("PATCH users/me", "", 504, delay: 5);
        api.Answer("GET Users/Me", """{"id":"u1","name":"New Sailor Åsa?"}""");
        Press("Edit");
        App.Type("?");
        App.ClickOn("Edit");
        // The new name arrives by this refresh while the rename is still waiting. When that fails
        // after 5 s, undoing it must not bring the older name back.
        UserDataManager.RefreshWhenAllowed<User>();
        App.Run(9);
        Assert.Equal("New Sailor Åsa?", field.Text);

        // The next rename succeeds, but the user record can't be refreshed before another one is refused.
        App.Run(20);
        api.Answer("PATCH users/me", "{}");
        api.Answer("GET Users/Me", "", 504);
        foreach (var ending in new[] { "1", "2" })
        {
            Press("Edit");
            App.Type(ending);
            App.ClickOn("Edit");
            App.Run(4);
        }

        // The rename with "1" was accepted and the one with "2" refused. The field must fall back
        // to the last accepted name, although the user record still lacks the "1".
        Assert.Equal("New Sailor Åsa?1", field.Text);
    }

    [Fact]
    public void The_rank_page_switches_boards_and_asks_at_most_every_70_seconds()
    {
        StartAsGuest();
        // 8000 puts the player second, behind the 9840 of the leader.
        AddBalance(8000);
        OpenTab("Rank");
        Assert.Contains("Total QRIX\n1\nCaptain Pebble\n9840\n2\nNew Sailor\n8000", App.ScreenText);
        Assert.DoesNotContain("Spring Regatta", App.ScreenText);
        Press("Harvest Week");
        Assert.Matches(@"Total harvests\nEnds in: 0\dd \d\dh \d\dm", App.ScreenText);
        // With the time that the clicks and Settle take, Rank is reopened about 60 s and then
        // about 82 s after its first request. Only the second visit is past 70 s and may ask
        // again.
        foreach (var (wait, requests) in new[] { (50, 1), (12, 2) })
        {
            OpenTab("Shop");
            App.Run(wait);
            OpenTab("Rank");
            Assert.Equal(requests, Requests.Count(static r => r == "GET leaderboards"));
        }

        var page = Scenes.FindFirst<KyrraUIRankSection>()!;
        // Seconds are dropped, so 45 s left reads as all zeros but not yet as "Ended". The extra
        // 30 s in the first value keep its minute from changing during the test.
        var ends = new[] { new TimeSpan(40, 3, 5, 30), TimeSpan.FromSeconds(45), TimeSpan.FromSeconds(-1) }
            .Select(static left => $"{Clock.UtcNow + left:o}")
            .Append("soon");
        Assert.Equal(
            ["Ends in: 40d 03h 05m", "Ends in: 00d 00h 00m", "Ended", "error"],
            ends.Select(end =>
                {
                    page.CalculateTimeRemaining(end);
                    return page.endInCounter.Text;
                })
                .ToList()
        );
    }

    [Fact]
    public void A_rank_page_whose_request_has_failed_asks_again_even_if_the_game_was_paused()
    {
        StartAsGuest();
        var api = new ScriptedApi(KyrraSettings.baseUrl + "leaderboards");
        api.Answer("GET leaderboards", "", 500);
        OpenTab("Rank");
        App.Run(70);
        // The second request comes while the page simply stays open.
        Assert.Equal(2, api.To("GET leaderboards").Count);

        OpenTab("Shop");
        // Game time stands still for these 70 s. The third request shows that the wait between
        // requests does not depend on it.
        GameClock.Stop(KyrraUIDashboard.instance!);
        App.Run(70);
        GameClock.Resume(KyrraUIDashboard.instance!);
        OpenTab("Rank");
        Assert.Equal(3, api.To("GET leaderboards").Count);
    }
}
