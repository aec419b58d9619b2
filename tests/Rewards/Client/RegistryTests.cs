/*
 * Tests the registry behind UserDataManager, which requests records, keeps them in slots and hands
 * them to listeners, and also the records themselves. ScriptedRewardsApp supplies the Api: a test
 * sets an answer, triggers a refresh, a post or a listener, lets time pass and compares the
 * requests with the data. Further down, several tests decode or build a record directly and check
 * its texts and states. Many start with App.Run(30), so that requests of the start do not mix with
 * their own.
 */
using KyrraSDK.API.Leaderboard;

namespace Driftrow.Tests;

public sealed class RegistryTests : ScriptedRewardsApp
{
    [Fact]
    public void Listeners_get_their_own_record_and_keep_it_when_a_refresh_fails()
    {
        var first = new SceneObject("A").Add<BalanceView>();
        var second = new SceneObject("B").Add<BalanceView>();
        // Twice while it is created, and once when it is enabled.
        Assert.Equal((1, 3), (first.FirstLoads, first.Redraws));
        // Separate instances keep a change made through one view out of the other.
        Assert.NotSame(first.Data, second.Data);

        Api.Answer("GET Users/Me", "{}", 500);
        (bool, User?)? outcome = null;
        UserDataManager.RefreshData<User>(onRefreshed: (success, user) => outcome = (success, user));
        App.Run(1);
        // The callback gets false and null, but the slot keeps its last record. The view is not
        // redrawn either and stays at 3.
        Assert.Equal((false, null), outcome);
        Assert.Equal((3, 10d), (first.Redraws, UserDataManager.GetCurrentData<User>()!.balance));

        first.Object.SetActive(false);
        // Enabling the view again draws the kept record, from 3 to 4, without a second first load.
        first.Object.SetActive(true);
        Assert.Equal((1, 4), (first.FirstLoads, first.Redraws));
    }

    /// <summary>
    /// With 500 the page has no record yet and asks once more, which makes 2 requests. With 200
    /// even the empty list counts as a record, so 1 is enough. Leaving and returning early must not
    /// add another.
    /// </summary>
    [Theory]
    [InlineData(500, 2)]
    [InlineData(200, 1)]
    public void A_page_is_requested_until_it_has_a_record_and_not_again(int status, int requests)
    {
        Api.Answer("GET avatars", "[]", status);
        var avatars = new SceneObject("Avatars").Add<KyrraSDK.UI.UIAvatarList>();
        // The player leaves the page and returns before the response.
        avatars.Object.SetActive(false);
        avatars.Object.SetActive(true);
        App.Run(2);
        Api.Answer("GET avatars", "[]");
        App.Run(30);
        Assert.NotNull(avatars.Data);
        Assert.Equal(requests, Api.To("GET avatars").Count);
    }

    [Fact]
    public void A_page_that_is_always_refused_is_requested_about_as_often_as_its_rate_limit_allows()
    {
        Api.Answer("GET avatars", "{}", 403);
        new SceneObject("Avatars").Add<KyrraSDK.UI.UIAvatarList>();
        App.Run(600);
        // 15 to 25 requests in 600 seconds mean one every 24 to 40 seconds.
        Assert.InRange(Api.To("GET avatars").Count, 15, 25);
    }

    [Fact]
    public void A_destroyed_listener_leaves_the_slot()
    {
        var slot = UserDataManager.DataRequests().Single(static s => s.dataType.childType == typeof(User));
        // Taken before the view exists, so an equal count at the end shows that its entry has
        // gone. The 3 redraws are those of its creation; the refresh after the destruction adds
        // none.
        var before = slot.ListenerCount;
        var view = new SceneObject("A").Add<BalanceView>();
        Scenes.Destroy(view.Object);
        UserDataManager.RefreshData<User>();
        App.Run(1);
        Assert.Equal((3, before), (view.Redraws, slot.ListenerCount));
    }

    [Fact]
    public void The_default_records_are_asked_for_in_order()
    {
        App.Run(30);
        var before = Api.All.Count;
        UserDataManager.RefreshDefaults();
        App.Run(5);
        Assert.Equal(
            ["Users/Me", "userRewards", "shop", "userFractionalPrizes", "deals", "avatars/user/selected", "piggyBanks"],
            Api.All.Skip(before).Select(static r => r.Line[4..].Split('?')[0]).Where(static path => path != "settings/public")
        );
    }

    [Fact]
    public void A_login_replaces_every_record_of_the_player_before()
    {
        var offers = "GET " + new EarnList().GetRequestURL();
        string[] paths = [offers, "GET dailyStreak", "GET avatars/user"];
        App.Run(30);
        Answer("guest");
        // Must follow Answer("guest"), which sets the same path without a delay. The six seconds
        // carry this response past the login of the account, where it must no longer be stored.
        Api.Answer("GET avatars/user", Record("guest"), delay: 6);
        UserDataManager.RefreshData<EarnList>();
        UserDataManager.RefreshData<DailyStreakData>();
        App.Run(2);
        // The guest's response arrives after that of the account.
        UserDataManager.RefreshData<AvatarGetUser>();
        App.Run(1);

        Answer("account");
        // Must follow Answer("account") for the same reason. The first streak request after the
        // login fails, so the registry has to ask again until the guest's record is replaced.
        Api.Answer("GET dailyStreak", "{}", 500);
        // Puts in the tokens of another player as a sign-in would; LoginUser then starts the login
        // with them.
        PlayerAPI.StoreTokens(new WebResponse { success = true, response = JsonNode.Parse(ScriptedApi.Tokens)! }, LoginRoute.Passcode);
        PlayerAPI.LoginUser();
        App.Run(5);
        Assert.Equal("account", NameIn(offers));
        // Lifts the scripted failure, so that the next try for the streak succeeds within the 15
        // seconds.
        Answer("account");
        App.Run(15);
        Assert.All(paths, path => Assert.Equal("account", NameIn(path)));

        string Record(string name) => $$"""{"name":"{{name}}"}""";
        void Answer(string name) => Array.ForEach(paths, path => Api.Answer(path, Record(name)));
        // Finds the slot by its address and reads the name from its data. Gives null if there is
        // no record or no name.
        string? NameIn(string path) => UserDataManager.DataRequests().Single(slot => "GET " + slot.url == path).data?["name"]?.AsText;
    }

    [Fact]
    public void A_delayed_query_is_sent_again_by_the_next_refresh()
    {
        // Sent after half a second. The later refresh names no query, yet the same address must
        // appear twice, so the slot keeps the query it was given.
        UserDataManager.RefreshData<AvatarGet>(0.5f, query: new GooglePlayQuery { code = "c" });
        App.Run(3);
        UserDataManager.RefreshData<AvatarGet>();
        App.Run(1);
        Assert.Equal(2, Api.To("GET avatars?code=c&gameId=").Count);
    }

    /// <summary>
    /// The key is fetched first and becomes the signature. If that fetch fails, the post still goes
    /// out, with null as its signature.
    /// </summary>
    [Theory]
    [InlineData(200, """{"gameId":"driftrow","signature":"k1"}""")]
    [InlineData(500, """{"gameId":"driftrow","signature":null}""")]
    public void A_signed_post_fetches_its_key_and_raises_its_event_in_lower_case(int keyStatus, string body)
    {
        App.Run(30);
        Api.Answer("GET earn/request", """{"key":"k1"}""", keyStatus);
        Api.Answer("POST earn", """{"amount":"TWO"}""");
        UserDataManager.Post<EarnCoins_Post>(updateDefaults: false);
        App.Run(3);
        Assert.Equal(body, Api.To("POST earn").Single().Body);
        // The event carries names and values of the answer in lower case: TWO becomes two, and
        // gameId shows up a second time as gameid.
        Assert.Contains("""{"gameId":"driftrow","gameid":"driftrow","amount":"two"}""", Api.To("POST userEvents").Last().Body);
    }

    [Fact]
    public void Busy_hooks_and_the_clock_run()
    {
        var busy = 0;
        var ticks = 0;
        List<Type> types = [typeof(ShopDataList)];
        UserDataManager.ListenForBuffer(types, () => busy++);
        // The same list of types cannot be registered twice.
        Assert.Throws<ArgumentException>(() => UserDataManager.ListenForBuffer(types, () => { }));
        UserDataManager.RefreshData<AvatarGet>();
        UserDataManager.Put<UnlockNextQuest_Put>(updateDefaults: false);
        // The refresh and the put raise the hook once between them.
        Assert.Equal(1, busy);

        UserDataManager.ListenForClock(() => ticks++);
        App.Run(2);
        UserDataManager.RefreshAll();
        App.Run(3.8);
        // By now 2 + 3.8 = 5.8 seconds have passed, so three ticks show that a tick is not a
        // second.
        Assert.Equal(3, ticks);
        Until(static () => UserDataManager.DataRequests().Count(static slot => slot.data != null) > 20);
    }

    [Fact]
    public void Ads_and_events_in_quick_succession_are_all_reported()
    {
        App.Run(30);
        var events = Api.To("POST userEvents").Count;
        // Both rounds run in the same frame. A rate limit must not swallow the second ad or the
        // second event.
        foreach (var placement in (string[])["default", "RV_Offline"])
        {
            KyrraSettings.Required.adTrackingHandler.GetInstance().SendAdEvent("RV", placement, 0.02);
            KyrraSettings.Analytics.TrackEvent("Test", new() { ["placement"] = placement }, isDiscord: false);
        }

        App.Run(3);
        // Counts only reports of type RV, since other ads can be reported meanwhile.
        Assert.Equal(2, Api.To("POST ads").Count(static report => report.Body.Contains("\"RV\"")));
        Assert.Equal(events + 2, Api.To("POST userEvents").Count);
    }

    [Fact]
    public void Each_post_record_sends_its_path_and_body()
    {
        const string Game = "\"gameId\":\"driftrow\"";
        var game = new GameData { id = "g7" };
        // Appears as the score in the body of UpdateGameTime_Post below.
        Client.currentScore = 4;
        Check(new RefreshAccessToken_Post(), "users/refreshToken", $$"""{"refreshToken":"refresh-0",{{Game}}}""");
        Check(new PE_Login_Post("c", "t", true), "auth/googlePlay/integrity", $$"""{"code":"c",{{Game}},"integrityToken":"t"}""");
        Check(new FirebaseAuth_Post("t", isLogin: false), "auth/link", $$"""{"token":"t",{{Game}}}""");
        Check(new LinkEmail_Post("a@b.c"), "linking/email", $$"""{"email":"a@b.c",{{Game}}}""");
        Check(new RequestWalletLink_Post("a@b.c"), "requestWalletLink", $$"""{"email":"a@b.c",{{Game}}}""");
        Check(new RedeemCode_Post("c"), "redeem/verify", $$"""{"code":"c",{{Game}}}""");
        Check(new UserSession_Post(game, UserSession_Post.UserSessionState.End), "userSession/end", """{"gameId":"g7"}""");
        Check(new UpdateGameTime_Post(), "updatePlayTime", $$"""{{{Game}},"score":4}""");
        Check(new OfferwallReward_Post(game), "getOfferwallReward", """{"gameId":"g7"}""");
        // The slash and the question mark of the id are escaped, so it stays a single path segment
        // and cannot begin a query.
        Check(
            new CompleteFractionalTask_Post(new UserTask { id = "../a?b" }),
            "userFractionalPrizes/completeTask/..%2Fa%3Fb",
            $$"""{"task":"UserTask",{{Game}}}"""
        );
        // The dots are escaped twice. As %2E%2E they would still be read as a step up to the
        // parent path.
        Check(
            new ClaimFractionalPrize_Post { fractionalPrizeID = ".." },
            "userFractionalPrizes/claim/%252E%252E",
            $$"""{"fractionalPrizeID":"..",{{Game}}}"""
        );
        Check(new ClaimLootRV_Post(), "rollLootBox", $$"""{"type":"lootRv",{{Game}}}""");
        Check(new DoDailySpin_Post(), "userDailySpin", $$"""{"signature":null,{{Game}}}""");
        Check(new EnterReward_Post("r1"), "userRewards", $$"""{"rewardId":"r1",{{Game}}}""");
        Check(new ClaimPiggyBank(), "piggyBanks/driftrow", $$"""{{{Game}}}""");
        // Public fields of a record go out as text, numbers included: 3 becomes "3" and the float
        // 1 becomes "1".
        Check(
            new ServerPostPublicFieldsTests
            {
                intValue = 3,
                StringValue = "a",
                floatValue = 1,
            },
            "TestPost",
            $$"""{"intValue":"3","StringValue":"a","floatValue":"1",{{Game}}}"""
        );
        // Compared without sending. In the parameters a number stays a number and a text stays a
        // text, unlike the fields above.
        Assert.Equal(
            $$"""{"type":"JOIN_TWITTER","parameters":{{{Game}},"n":5,"t":"5"},"category":"discord"}""",
            new FireEvent_Post(FireEvent_Post.EventType.JOIN_TWITTER, new() { ["n"] = 5, ["t"] = "5" }, isDiscord: false)
                .GetRequestBody()
                .ToString()
        );

        // Posts the record, waits until its path has been requested and compares the first body
        // sent there. A path can therefore be checked only once in this test.
        void Check<T>(T record, string path, string body)
            where T : ServerPost, new()
        {
            UserDataManager.Post(record, updateDefaults: false);
            Until(() => Api.To("POST " + path).Count > 0, what: path);
            Assert.Equal(body, Api.To("POST " + path)[0].Body);
        }
    }

    [Fact]
    public void An_answer_is_decoded_without_nulls_or_infinities()
    {
        // The null and the 5 are no objects and are dropped, which leaves one raffle. 1e999 is
        // beyond the range of a double and becomes 0, as does the text NaN; the null product gives
        // an empty name, and the null participant is left out.
        var raffles = RecordDecoder.Decode<RewardDataList>(
            JsonNode.Parse("""[null, 5, {"id":"r","price":1e999,"product":null,"participants":[null],"maxEntries":"NaN"}]""")!
        );
        var raffle = Assert.Single(raffles.list);
        Assert.Equal((0d, 0d, "", 0), (raffle.price, raffle.maxEntries, raffle.Get_ProductName(), raffle.participants.Count));
        Assert.Empty(raffles.ActiveRewards);
    }

    /// <summary>
    /// The balance is 10. A missing email is named before the missing 15 - 10 = 5 coins, a price
    /// equal to the balance is enough, and 2 of 2 entries close the raffle.
    /// </summary>
    [Theory]
    [InlineData("", 15, 0, "Cannot Enter: No Email Provided")]
    [InlineData("a@b.c", 15, 0, "You need 5 more QRIX to enter")]
    [InlineData("a@b.c", 10, 2, "You’ve reached the max number of entries")]
    [InlineData("a@b.c", 10, 0, "")]
    public void A_raffle_tells_why_it_cannot_be_entered(string email, double price, double entries, string text)
    {
        Api.Answer("GET Users/Me", $$"""{"id":"u1","balance":10,"primaryEmail":"{{email}}"}""");
        UserDataManager.RefreshData<User>();
        App.Run(1);
        Assert.Equal(
            text,
            new RewardData
            {
                price = price,
                myEntries = entries,
                maxEntries = 2,
                canEnter = entries < 2,
            }.Get_CantEnterString()
        );
    }

    /// <summary>
    /// The button names the quest after the active one: with the first active it says 2, with the
    /// second 3, and without quests 0. An empty object must give a state as well, here 4.
    /// </summary>
    [Theory]
    [InlineData("""{}""", 4, "Unlock Quest 0")]
    [InlineData("""{"id":"p","quests":[{"active":true}]}""", 0, "Unlock Quest 2")]
    [InlineData("""{"id":"p","quests":[{"completed":true},{"active":true}]}""", 1, "Unlock Quest 3")]
    [InlineData("""{"id":"p","order":1,"quests":[{"active":true,"completed":true}]}""", 2, "Unlock Quest 2")]
    [InlineData("""{"id":"p","order":1,"canClaim":true}""", 3, "Unlock Quest 0")]
    public void A_fractional_prize_knows_its_state(string json, int state, string button)
    {
        var prize = RecordDecoder.Decode<UserFractionalPrizeList>(JsonNode.Parse(json)!);
        Assert.Equal((state, button), (prize.Get_State(), prize.Get_UnlockNextMissionButtonString()));
    }

    [Fact]
    public void Countdowns_and_amounts_have_their_formats()
    {
        // The added 1e-5 hours are 0.036 seconds. They keep rounding in the conversion to hours
        // from turning 9 seconds into 8.
        Assert.Equal("5:3:9", new DailyStreakObject { TimeLeftCorrected = new TimeSpan(5, 3, 9).TotalHours + 1e-5 }.GetTimeString());
        Assert.Equal("Wait For 02:30:00", new DailySpinCanSpin { TimeLeft = 2.5 }.Get_TimeString());
        // 1e30 hours do not fit into a TimeSpan, so the text must come about without an overflow
        // error.
        Assert.NotEmpty(new DailyStreakObject { TimeLeftCorrected = 1e30 }.GetTimeString());
        Assert.Equal("+12.35 XXX", new DailyRv { rvReward = 12.345 }.Get_RewardAmountString());
        // DateTime equality compares the ticks and not the kind, so only the clock time down to
        // the millisecond is checked.
        Assert.Equal(new DateTime(2024, 5, 1, 10, 20, 30, 456), new UserQuest { completedAt = "2024-05-01T10:20:30.456Z" }.CompletedDate);
    }

    [Fact]
    public void Of_two_live_events_with_one_name_the_first_wins()
    {
        const string Board = "GET leaderboards/leaderboard?gameId=driftrow&type=";
        Api.Answer(
            "GET leaderboards",
            """
            [{"gameId":"driftrow","name":"Cup","isLive":true,"type":"a"}, {"gameId":"driftrow","name":"Cup","isLive":true,"type":"b"},
             {"gameId":"driftrow","name":"Over"}, {"gameId":"other","name":"Foreign","isLive":true}, null]
            """
        );
        // The delay lets the board of the second Cup answer first, so the first wins by its place
        // in the list and not by arrival. "Over" is not live, "Foreign" belongs to another game,
        // and the null entry is skipped.
        Api.Answer(Board + "a&from=&scoreType=", """{"x":{"name":"Ann","total":7}}""", delay: 2);
        Dictionary<string, LeaderboardAPI.EventData>? boards = null;
        LeaderboardAPI.onGotAllCommunities += all => boards = all;
        LeaderboardAPI.GetEventData();
        Until(() => boards != null);
        Assert.Equal(new LeaderboardAPI.CommunityPlayer("QRIX", "Ann", 7), Assert.Single(boards!).Value.players.Single());
    }

    /// <summary>
    /// Only counts the calls it gets; the tests read the record itself from Data.
    /// </summary>
    private sealed class BalanceView : ServerDataListener<User>
    {
        public int FirstLoads { get; private set; }

        public int Redraws { get; private set; }

        public override void OnFirstLoad(User data) => FirstLoads++;

        public override void OnRefresh(User data) => Redraws++;
    }
}
