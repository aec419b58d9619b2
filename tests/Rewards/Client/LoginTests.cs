/*
 * Drives the client's login chain against two kinds of backend: the platform of the base class,
 * which keeps its players over a restart, and a ScriptedApi, whose answers a test sets by request
 * line. A test usually prepares the phone or the stored tokens in the callback of StartClient,
 * lets simulated seconds pass with App.Run or Until, then compares the static state of PlayerAPI
 * with the requests that went out. Restart ends a run and the next start opens another, so a kept
 * or changed identity shows in the user ids of two runs.
 */
using System.IO;
using Driftrow.Backend;
using Driftrow.StandIns;
using KyrraSDK.DEV;

namespace Driftrow.Tests;

public sealed class LoginTests : RewardsApp
{
    /// <summary>
    /// Counts onLoggedIn for the tests that subscribe it. xUnit creates a new instance for each
    /// test case, so it starts at zero.
    /// </summary>
    private int logins;

    [Fact]
    public void The_client_starts_after_the_tutorial_and_logs_in_once()
    {
        App.StartGame(AppOptions.Unattended with { Prepare = phone => phone.Settings.consent.grantsWithoutDialog = true });
        PlayerAPI.onLoggedIn += () => logins++;
        // Forty seconds without a request show that the client waits for the tutorial and not
        // merely for a delay.
        App.Run(40);
        Assert.Empty(Platform.Requests);

        // The loop does not ask how many steps the tutorial has. Surplus calls must not start a
        // second login, which the count of one below would reveal.
        for (var step = 0; step < 100; step++)
            FTUEManager.MoveToNextOnBoarding();
        WaitForLogin();
        // Event posts are filtered out because they can fall between the login requests. The order
        // of the other three matters: the profile is asked for before the game services are used.
        Assert.Equal(
            ["GET settings/public", "GET Users/Me", "POST auth/googlePlay"],
            Requests.Where(static r => r != "POST userEvents").Take(3)
        );
        Assert.Equal((1, LoginRoute.GameServices), (logins, PlayerAPI.Route));
        Assert.Single(Phone.Current.Events.Latest, static e => e.Name == "Login_No_Connection");

        var id = PlayerAPI.currentUser!.id;
        Restart();
        // This run gets no tutorial steps and has to log in with the stored tokens. Requests
        // starts empty again after the restart, otherwise the auth post of the first run would
        // fail the last assertion.
        App.StartGame();
        WaitForLogin();
        Assert.Equal(id, PlayerAPI.currentUser.id);
        Assert.DoesNotContain(Requests, static r => r.Contains("auth/") || r.Contains("refreshToken"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [ExpectsError("Play Games server code Login Failed")]
    public void Without_game_services_the_device_logs_in_if_it_has_a_token(bool hasToken)
    {
        var failures = 0;
        // The failure handler is attached in the callback, so a failure in the first moments is
        // counted too.
        StartClient(phone =>
        {
            BreakGameServices(phone);
            phone.Settings.integrity.givesEmptyToken = !hasToken;
            PlayerAPI.onFailedLogin += () => failures++;
        });
        App.Run(8);
        // Expected is (true, true, 0) with a token and (false, false, 1) without one. The count is
        // taken after 8 seconds because a later repeat of the login could fail again.
        Assert.Equal((hasToken, hasToken, hasToken ? 0 : 1), (PlayerAPI.currentUser != null, PlayerAPI.isAppCheckLogin, failures));
    }

    /// <summary>
    /// The key file is needed to read the stored tokens, so the second run cannot use them. The
    /// equal id shows that the device login finds its existing player instead of creating another.
    /// </summary>
    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void A_device_whose_key_file_was_lost_logs_in_again()
    {
        StartClient(BreakGameServices);
        WaitForLogin();
        var id = PlayerAPI.currentUser!.id;
        File.Delete(Path.Combine(Host.Current.Platform.Folders.UserData, "rewards.key"));
        Restart();
        StartClient(BreakGameServices);
        WaitForLogin();
        Assert.Equal(id, PlayerAPI.currentUser.id);
    }

    /// <summary>
    /// Here the client's own files stay untouched, but the server no longer knows the player. The
    /// client must end up with a new id instead of staying without a login.
    /// </summary>
    [Fact]
    [ExpectsError("Rewards.db was damaged", "Play Games server code Login Failed")]
    public void After_the_platforms_database_was_damaged_even_a_device_gets_a_new_login()
    {
        StartClient(BreakGameServices);
        WaitForLogin();
        var id = PlayerAPI.currentUser!.id;
        // The path is taken while the first platform is still current. The file is overwritten
        // between the restart and the next start, so no running platform is using it and the next
        // one meets the damage.
        var path = Path.Combine(Platform.StorageFolder, "Rewards.db");
        Restart();
        File.WriteAllText(path, "This is no longer a database.");
        StartClient(BreakGameServices);
        WaitForLogin();
        Assert.NotEqual(id, PlayerAPI.currentUser.id);
    }

    [Fact]
    public void A_start_without_the_backend_logs_in_when_it_appears()
    {
        // The state is set in the callback so that the first request already meets an absent
        // backend. Nothing below asks for a login again, so the client has to repeat it by itself.
        StartClient(static _ => Platform.State = ServiceState.Absent);
        App.Run(40);
        Assert.False(PlayerAPI.isLoggedIn);
        Platform.State = ServiceState.Up;
        Until(static () => PlayerAPI.currentUser != null, 40);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [ExpectsError("Play Games server code Login Failed")]
    public void A_login_whose_requests_fail_is_repeated(bool hasTokens)
    {
        // Assigned inside the callback, so api can be used only once StartClient has run it.
        ScriptedApi api = null!;
        StartClient(_ =>
        {
            api = new ScriptedApi();
            api.Answer("GET Users/Me", "", 500);
            api.Answer("POST users/refreshToken", "", 500);
            PlayerAPI.refreshToken = hasTokens ? "refresh-0" : "";
        });
        App.Run(20);
        Assert.Null(PlayerAPI.currentUser);
        // An outage must not replace the stored login by that of another player.
        Assert.Equal(hasTokens, api.To("POST auth/googlePlay").Count == 0);
        // Only the profile request is repaired. The refresh still answers 500, so the repeated
        // login must succeed without it.
        api.Answer("GET Users/Me", """{"id":"u1"}""");
        Until(static () => PlayerAPI.currentUser != null, 20);
    }

    /// <summary>
    /// In the first row the stored tokens are refused and the exchange fails. In the second the
    /// exchange delivers tokens, but the profile request still refuses them. The third has no
    /// stored login and is watched for only 60 seconds, because such a player may become a guest
    /// later on.
    /// </summary>
    [Theory]
    [InlineData("refresh-0", "{}", 500, 300)]
    [InlineData("refresh-0", ScriptedApi.Tokens, 200, 300)]
    [InlineData("", "{}", 500, 60)]
    [ExpectsError("Play Games server code Login Failed")]
    public void A_player_of_the_game_services_does_not_become_a_new_guest_while_their_login_fails(
        string stored,
        string answer,
        int status,
        double seconds
    )
    {
        ScriptedApi api = null!;
        StartClient(_ =>
        {
            api = new ScriptedApi();
            api.Answer("GET Users/Me", "{}", 401);
            api.Answer("POST users/refreshToken", "{}", 401);
            api.Answer("POST auth/googlePlay", answer, status);
            PlayerAPI.refreshToken = stored;
        });
        App.Run(seconds);
        // More than one exchange proves that the login was repeated, so the missing integrity post
        // at the end is not just a lack of tries.
        Assert.True(api.To("POST auth/googlePlay").Count > 1);
        api.Answer("GET Users/Me", """{"id":"u1"}""");
        api.Answer("POST auth/googlePlay", ScriptedApi.Tokens);
        Until(static () => PlayerAPI.currentUser != null, 60);
        Assert.Empty(api.To("POST auth/integrity"));
    }

    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void A_player_whose_tokens_were_refused_stays_the_same_also_when_the_game_services_are_away_for_a_run()
    {
        StartClient();
        WaitForLogin();
        var id = PlayerAPI.currentUser!.id;
        // Both tokens must be spoiled before the restart, so that the next run reads them and can
        // use neither.
        PlayerAPI.accessToken = PlayerAPI.refreshToken = "refused";
        Restart();
        var failures = 0;
        StartClient(phone =>
        {
            BreakGameServices(phone);
            PlayerAPI.onFailedLogin += () => failures++;
        });
        App.Run(8);
        // With tokens refused and game services away, the run must end without a user. A guest
        // login here would give the player another id.
        Assert.Equal((null, 1), (PlayerAPI.currentUser, failures));
        Restart();
        StartClient();
        WaitForLogin();
        Assert.Equal(id, PlayerAPI.currentUser!.id);
    }

    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void A_new_player_whom_the_game_services_cannot_log_in_becomes_a_guest()
    {
        ScriptedApi api = null!;
        StartClient(_ =>
        {
            api = new ScriptedApi();
            api.Answer("GET Users/Me", "{}", 401);
            api.Answer("POST auth/googlePlay", "{}", 500);
            api.Answer("POST auth/integrity", ScriptedApi.Tokens);
        });
        // Together with the 60-second row above, this bounds the change to a guest: not within the
        // first 60 seconds, but before 180 have passed.
        Until(() => api.To("POST auth/integrity").Count > 0, 180);
        api.Answer("GET Users/Me", """{"id":"u1"}""");
        Until(static () => PlayerAPI.currentUser != null, 60);
    }

    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void Game_services_that_never_respond_do_not_block_the_device_login()
    {
        // The delay is far longer than the 30 seconds waited below, so the device login can come
        // only from a chain that stops waiting.
        StartClient(static phone => phone.Settings.gameServices.delaySeconds = 100_000);
        Until(static () => PlayerAPI.currentUser != null, 30);
        Assert.Equal(LoginRoute.Device, PlayerAPI.Route);
    }

    [Fact]
    public void Deleting_the_account_twice_leaves_the_test_player_logged_in()
    {
        StartClient();
        WaitForLogin();
        for (var i = 0; i < 2; i++)
        {
            KyrraDevButtons.ResetData();
            // Twelve seconds let the deletion and the new login finish before the next click, so
            // both clicks delete an account.
            App.Run(12);
        }

        App.Run(30);
        Assert.Equal(2, Requests.Count(static request => request == "DELETE users/me"));
        // A successful request shows that the stored tokens work, which a remaining user object
        // alone would not.
        Assert.True(Await(RequestHandler.DoGet("avatars/user", 0)).success);
    }

    [Fact]
    public void Deleting_the_account_while_the_backend_is_down_changes_nothing()
    {
        StartClient();
        WaitForLogin();
        // The deletion cannot be delivered, so the client must not drop its login locally either.
        // An unchanged token shows that.
        var token = PlayerAPI.accessToken;
        Platform.State = ServiceState.Absent;
        KyrraDevButtons.ResetData();
        App.Run(2);
        Assert.Equal(token, PlayerAPI.accessToken);
    }

    [Fact]
    public void A_second_chain_does_not_replace_an_expired_login_by_a_guest()
    {
        StartClient();
        WaitForLogin();
        // Only the access token is spoiled. The refresh token still works, hence the expected
        // route.
        PlayerAPI.accessToken = "expired";
        Restart();
        StartClient(_ => PlayerAPI.onLoggedIn += () => logins++);
        // Asks for a login before every frame until one succeeds, for at most 300 frames. These
        // calls overlap the running refresh and must neither raise onLoggedIn twice nor go on to
        // the game services.
        for (var frame = 0; frame < 300 && !PlayerAPI.isLoggedIn; frame++)
        {
            PlayerAPI.LoginUser();
            App.Step();
        }

        WaitForLogin();
        Assert.Equal((1, LoginRoute.RefreshToken), (logins, PlayerAPI.Route));
        Assert.DoesNotContain("POST auth/googlePlay", Requests);
    }

    [Fact]
    public void A_login_inside_the_rate_window_of_the_user_is_confirmed_when_it_closes()
    {
        StartClient();
        WaitForLogin();
        App.Run(2);
        PlayerAPI.onLoggedIn += () => logins++;
        // The two seconds before let the earlier rate window close. This refresh opens a new one,
        // so the login right after it has to wait for its confirmation.
        UserDataManager.RefreshData<User>();
        PlayerAPI.LoginUser();
        App.Run(3);
        Assert.Equal(1, logins);
    }

    [Fact]
    public void Tokens_are_stored_encrypted_and_a_plain_one_still_reads()
    {
        Preferences.SetText("PlayKyrra.refreshToken", "old-plain");
        PlayerAPI.accessToken = "very-secret";
        // Reading must come before the check of the raw preferences: that check expects the plain
        // text to be gone, so the token has been stored again in encrypted form by then.
        Assert.Equal("old-plain", PlayerAPI.refreshToken);
        Assert.DoesNotMatch("secret|plain", Preferences.GetText("PlayKyrra.accessToken") + Preferences.GetText("PlayKyrra.refreshToken"));
        var key = Path.Combine(Host.Current.Platform.Folders.UserData, "rewards.key");
        // .NET offers Unix file modes only outside Windows. The exact comparison fails if group or
        // others get a right.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));
        Restart();
        Assert.Equal("very-secret", PlayerAPI.accessToken);
        File.Delete(key);
        Restart();
        // Without its key the stored text cannot be decrypted. The token then reads as empty and
        // does not throw, so a login can start afresh.
        Assert.Equal("", PlayerAPI.accessToken);
    }

    [Theory]
    [ClassData(typeof(HostileAnswers))]
    [ExpectsError("Play Games server code Login Failed")]
    public void Hostile_answers_change_nothing(string answer)
    {
        ScriptedApi api = null!;
        StartClient(_ => api = new ScriptedApi());
        PlayerAPI.accessToken = "access-0";
        PlayerAPI.refreshToken = "refresh-0";
        PlayerAPI.isAppCheckLogin = true;
        WaitForLogin();
        // The login above used normal answers. From here on the calls below meet the hostile one,
        // each through its own reader.
        api.Override = HostileAnswers.Of(answer);
        PlayerAPI.LoginPlayGames();
        PlayerAPI.LoginAuth(new KyrraSDK.Auth.AuthObject { authUrl = KyrraSettings.baseUrl }, isSignup: false);
        Client.OnDidRewardedAction();
        KyrraSDK.API.Leaderboard.LeaderboardAPI.GetEventData();
        _ = KyrraSettings.GetAuthConfig();
        UserDataManager.RefreshAll();
        App.Run(45);
        PlayerAPI.LoginAppCheck();
        App.Run(25);
        // An answer without proper tokens must not overwrite the stored ones, and an address from
        // it must not be opened.
        Assert.Equal(("access-0", "refresh-0"), (PlayerAPI.accessToken, PlayerAPI.refreshToken));
        Assert.Empty(Device.Opened);

        api.Override = null;
        api.Answer("GET Users/Me", """{"id":"u1","balance":77}""");
        App.Run(60);
        // Open fetches have to drain first, which also shows that no hostile answer left one
        // hanging. The balance of 77 then proves that the client still takes in new data.
        Until(static () => RequestHandler.numFetches == 0);
        Client.OnDidRewardedAction();
        Until(static () => PlayerAPI.currentUser!.balance == 77);
    }

    /// <summary>
    /// Makes the game services report an error, so that the login has to take another route. Tests
    /// that use it must expect the logged error "Play Games server code Login Failed".
    /// </summary>
    internal static void BreakGameServices(Phone phone) => phone.Settings.gameServices.error = "Not available";
}
