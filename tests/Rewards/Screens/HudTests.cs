/*
 * Tests the rewards display that lies over the game and its links to the dashboard: which parts
 * the remote values show, where the tile leads, how a new balance is animated and when the mascot
 * waves. It also checks that the dashboard blocks the player as an open screen and that changing
 * tabs does not pile up objects. Each test starts its own game, sets remote values or failures
 * before the login, and then moves time on with App.Step and App.Run.
 */
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class HudTests : DashboardApp
{
    private static KyrraUIHUD Hud => Scenes.FindFirst<KyrraUIHUD>()!;

    /// <summary>
    /// "TRUE" counts as true in any case of letters, while "yes" and an empty value hide the part.
    /// REVIEW_MODE "0.1" hides both parts although they are "true"; "999.0.1" changes nothing.
    /// </summary>
    [Theory]
    [InlineData("TRUE", "true", "", true, true)]
    [InlineData("false", "true", "", false, true)]
    [InlineData("yes", "", "", false, false)]
    [InlineData("true", "true", "0.1", false, false)]
    [InlineData("true", "true", "999.0.1", true, true)]
    public void Remote_values_and_review_mode_decide_what_shows(
        string tile,
        string discord,
        string review,
        bool showsTile,
        bool showsDiscord
    )
    {
        StartAsGuest(phone =>
        {
            var values = phone.RemoteValues.Values;
            values["SHOW_KYRRA_UI"] = tile;
            values["SHOW_DISCORD_UI"] = discord;
            values["REVIEW_MODE"] = review;
            values["SHOW_RANK_TAB"] = "True";
        });
        Assert.Equal((showsTile, showsDiscord), (Hud.panel.ActiveSelf, Hud.discordButton.Object.ActiveSelf));
        KyrraUIDashboard.instance!.Show(true);
        App.Run(0.5);
        // These four tabs must stand directly after each other, except under REVIEW_MODE "0.1".
        Assert.Equal(review != "0.1", App.ScreenText.Contains("[Quests]\n[Earn]\n[Player]\n[Shop]"));
    }

    /// <summary>
    /// At 15 s the values come after the dashboard has been opened, so the page must be corrected
    /// later. The run of 20 s outlasts both delays.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(15)]
    [ExpectsError("Failed to load Remote Configs in time")]
    public void The_dashboard_opens_on_the_first_page_that_is_not_hidden(float valuesDelay)
    {
        StartAsGuest(phone =>
        {
            phone.Settings.remoteValues.delaySeconds = valuesDelay;
            phone.RemoteValues.Values["SHOW_QUESTS_TAB"] = "false";
        });
        KyrraUIDashboard.instance!.Show(true);
        App.Run(20);
        // Quests is hidden, so Earn must be the one page that is open.
        var open = Scenes.FindFirst<KyrraUITabs>()!.tabs.Where(static tab => tab.panel.IsActive);
        Assert.Equal([DashboardPages.EARN], open.Select(static tab => tab.type));
    }

    [Fact]
    [ExpectsError("Play Games server code Login Failed")]
    public void After_a_failed_login_the_tile_leads_to_the_login_screen()
    {
        // StartAsGuest would wait for a login, which cannot succeed here.
        StartGame(static phone =>
        {
            LoginTests.BreakGameServices(phone);
            // A device can also log in by an integrity token, so this way has to fail as well.
            phone.Settings.integrity.givesEmptyToken = true;
        });
        Until(() => App.ScreenText.Contains("log in!"));
        Press("Rewards");
        Assert.Equal((true, false), (KyrraUILogin.instance!.panel.IsActive, KyrraUIDashboard.instance!.panel.IsActive));
    }

    [Fact]
    public void New_points_fly_as_at_most_15_gems_while_the_balance_counts_up()
    {
        StartAsGuest();
        var label = Hud.panel.GetInChildren<KyrraUIBalance>()!.balanceText;
        // Gems exist for only part of the 200 frames, so each child of the HUD that is ever seen
        // is collected. Expecting 15 and then 0 children means that the HUD itself has no others.
        var gems = new HashSet<Transform>();
        var texts = new HashSet<string>();
        Post("users/addBalance", ("amount", 40.7));
        UserDataManager.RefreshWhenAllowed<User>();
        for (var frame = 0; frame < 200; frame++)
        {
            App.Step();
            gems.UnionWith(Hud.Transform.Children.ToArray());
            texts.Add(label.Text);
        }

        // The label cuts the fraction off: 40.7 reads "40", not "41".
        Assert.Equal((15, 0, "40"), (gems.Count, Hud.Transform.ChildCount, label.Text));
        // Counting from 0 to 40 gives at most 41 different texts. A jump to the end would give far
        // fewer than 30.
        Assert.InRange(texts.Count, 30, 41);
        AddBalance(0.7);
        // The sum would be 41.4, but after this small gain lastBalance is expected to be 40.7.
        Assert.Equal(40.7f, Hud.lastBalance);
    }

    [Fact]
    public void The_mascot_waves_every_minute_but_never_while_the_dashboard_is_open()
    {
        StartAsGuest();
        var waves = 0;
        KyrraUIDashboardAvatarController.onPlayingIncentive += () => waves++;
        Until(() => waves == 1, 62);
        Assert.Equal("ShowIncentive", Hud.profileBox!.StateOf());
        // 55 s are too short for a second wave. The 10 s with the dashboard open then pass the
        // full minute, so the wave is overdue and must follow within 2 s of closing.
        App.Run(55);
        Assert.Equal((1, "Idle"), (waves, Hud.profileBox.StateOf()));
        Press("Rewards");
        App.Run(10);
        Assert.Equal(1, waves);
        App.PressKey(Key.Escape);
        Until(() => waves == 2, 2);
    }

    [Fact]
    public void The_dashboard_is_an_open_screen_that_leaves_the_clock_running()
    {
        StartAsGuest();
        OpenTab("Shop");
        Press("Deposit");
        var place = Player.instance!.Transform.Position;
        App.KeyDown(Key.D);
        App.Run(1);
        App.KeyUp(Key.D);
        // The clock runs at full scale, so the player stands still because a screen is open, not
        // because time has stopped.
        Assert.Equal((true, 1, place), (GameManager.isUIActive, Clock.Scale, Player.instance.Transform.Position));
        App.PressKey(Key.Escape);
        Assert.Equal((false, true), (IsMessageOpen, KyrraUIDashboard.instance!.panel.IsActive));
        App.PressKey(Key.Escape);
        Assert.Equal((false, null), (GameManager.isUIActive, Host.Current.Get<OpenScreens>().Top));
    }

    [Fact]
    public void Changing_tabs_leaves_no_objects_or_listeners_behind()
    {
        StartWithAccount(100);
        OpenTab("Quests");
        var tabs = Scenes.FindFirst<KyrraUITabs>()!;
        (int Objects, int Listeners) Change(int times)
        {
            for (var i = 0; i < times; i++)
            {
                // Goes round the five tabs. Both 10 and 200 changes end on index 4, so the two
                // counts are taken on the same page.
                tabs.SetTab(i % 5);
                App.Run(0.3);
            }

            Settle();
            UserDataManager.RefreshData<User>();
            Settle();
            return (
                KyrraUIDashboard.instance!.GetAllInChildren<UiElement>(includeInactive: true).Count,
                UserDataManager.DataRequests().Sum(static slot => slot.ListenerCount)
            );
        }

        // The first ten changes visit each tab twice, so objects that a page builds on its first
        // visit are already in the baseline.
        var first = Change(10);
        var later = Change(200);
        Assert.Equal(first.Objects, later.Objects);
        // Fewer listeners are allowed but not more; the lower bound of 1 shows that the count sees
        // them at all.
        Assert.InRange(later.Listeners, 1, first.Listeners);
    }
}
