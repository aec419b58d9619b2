/*
 * Tests how the tester panel and the running game share input, screens and the core. PanelApp is
 * started with WithGame, and the tests then click, press keys and look at the game's own state:
 * the open screens, the player, the ads and the event system. Escape is the recurring theme, as
 * one press must reach just the topmost layer. Most waits are Run calls, which give screens time
 * to open and close before the next check.
 */
using System.IO;
using Driftrow.Content.Interface;

namespace Driftrow.Tests.TesterPanel;

/// <summary>The panel above the running game.</summary>
public sealed class InGameTests
{
    [Fact]
    public void Clicks_and_escape_are_the_panels_alone_but_the_keys_still_walk()
    {
        using var panel = new PanelApp { WithGame = true }.Start();
        var settings = Scenes.FindFirst<UISettingsScreen>()!;
        settings.Show();
        panel.App.Run(1);
        panel.App.ClickOn("Open Tester GUI");
        panel.App.Step(2);
        panel.App.Press(new Vector2(400, 300));
        panel.App.Step();
        // The press falls on the panel, so game code reading Pointer must not notice it. The
        // release follows so that no button stays held down.
        Assert.False(Pointer.WentDown);
        panel.App.Release(new Vector2(400, 300));

        // The first Escape closes the panel and leaves the settings screen on top; the second one
        // closes that screen.
        panel.App.PressKey(Key.Escape);
        panel.App.Run(1);
        Assert.False(panel.Service.IsVisible);
        Assert.Same(settings, Host.Current.Get<OpenScreens>().Top);
        panel.App.PressKey(Key.Escape);
        panel.App.Run(1);
        Assert.Null(Host.Current.Get<OpenScreens>().Top);

        var usual = WalkedIn(panel.Open("Custom Params"), Key.D);
        Assert.True(usual > 0.5f);
        panel.Find<Foldout>("Custom Params").GetInChildren<Slider>()!.Value = 0.5f;
        // A is the opposite of D, so the player walks back over ground already known to be free.
        // At half speed it should cover half the distance.
        Assert.Equal(usual / 2, WalkedIn(panel, Key.A), 0.2f);

        // The open panel comes back in the launch scene, which has no parameters.
        panel.Restart();
        panel.App.Step(2);
        Assert.Contains("Walking speed factor", panel.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Every_page_of_every_module_fills()
    {
        using var panel = new PanelApp { WithGame = true }
            .Start()
            .Open();
        var pages = panel.Document.GetAllInChildren<Foldout>();
        Assert.Superset(
            new HashSet<string> { "Game", "Advertisements Tester", "Basic Inspector", "Inspector", "Console Log Files", "Custom Params" },
            pages.Select(static page => page.Title).ToHashSet()
        );
        foreach (var page in pages)
        {
            // Opening a page fills it. The check for children alone is not enough, because an
            // error text is a child too, hence the search for the exception text below.
            panel.Click(page.Header);
            Assert.True(page.Inside.Transform.ChildCount > 0, page.Title);
        }

        panel.App.Run(1);
        Assert.DoesNotContain("Exception when filling content:", panel.Text, StringComparison.Ordinal);

        // The question is asked outside the panel, which closes to make room for it. Nothing is
        // deleted until the second button is clicked, and then the app quits.
        panel.Click("Reset Game…");
        panel.App.Run(1);
        Assert.False(panel.Service.IsVisible);
        panel.App.ClickOn("Delete everything");
        Assert.True(Host.Current.HasQuit);
    }

    [Fact]
    public void An_ad_shown_from_a_page_lies_above_the_panel_and_takes_escape_first()
    {
        using var panel = new PanelApp { WithGame = true }.Start();
        panel.App.Run(6);
        panel.Open("Advertisements Tester", "Rewarded Ready", "Controller Status Rewarded Ready");
        // Finds the provider's label, goes to the row after the one holding it and takes the
        // second button there. The path depends on the order of rows and buttons; if the label is
        // missing, the panel's text becomes the error message.
        panel.Click(
            panel.Document.GetAllInChildren<Label>().Find(static label => label.Text == "AlMax") is { } provider
                ? provider.ParentElement!.Transform.GetChild(provider.Transform.SiblingIndex + 1).Object.GetAllInChildren<Button>()[1]
                : throw new InvalidOperationException(panel.Text)
        );
        panel.App.Run(1);
        var ad = Scenes.FindFirst<AdScreen>()!;
        // The ad is on top, so Escape must not reach the panel below it.
        panel.App.PressKey(Key.Escape);
        Assert.True(panel.Service.IsVisible);

        // The button is looked up within the ad's canvas, because the panel has a "Close" as well.
        // Once the ad is gone, Escape closes the panel again.
        panel.App.ClickOn(ad.Get<Canvas>()!.Find<Button>("Close")!);
        panel.App.Run(1);
        Assert.False(ad.IsAlive());
        panel.App.PressKey(Key.Escape);
        Assert.False(panel.Service.IsVisible);
    }

    [Fact]
    public void A_restart_of_the_core_reopens_a_fresh_panel_and_the_game_goes_on()
    {
        using var panel = new PanelApp { WithGame = true }
            .Start()
            .Open("FPS Counter", "Show Fps Counter", "Console Log Files", "Record from now on", "Cleanup");
        // Kept from before the restart, to check later that the old console has stopped recording
        // and that no page appears twice.
        var oldConsole = panel.Console;
        var pageCount = panel.Service.toolFoldouts!.Count;
        Assert.Contains("Current average", panel.Text, StringComparison.Ordinal);
        panel.Click("Core Reinit");
        panel.App.Run(8);

        Assert.True(panel.Service.IsVisible);
        // The store starts afresh at number 1, and the message logged just before the restart is
        // gone with the old one.
        Assert.Equal(1, OutputPanel.allMessages.list[0].sequenceNumber);
        Assert.DoesNotContain(OutputPanel.allMessages.list, static line => line.message == "Re-initializing Core");
        Assert.DoesNotContain("Current average", panel.Text, StringComparison.Ordinal);
        Assert.False(oldConsole.IsRecording);
        // Opening with FileShare.None fails while another handle is open, so this shows that the
        // recording released its file.
        File.Open(Directory.GetFiles(AppInfo.PersistentDataPath, "Partial *.log").Single(), FileMode.Open, FileAccess.Write, FileShare.None)
            .Dispose();
        Assert.Equal(pageCount, panel.Document.GetAllInChildren<Foldout>().Count(static page => page.HasClass(UIStyles.toolbarFoldout)));

        panel.App.ClickOn(UIObjectNames.CloseButtonName);
        // Inactive ones are included, since a switched-off leftover from the first run would
        // otherwise go unnoticed.
        Assert.Single(Scenes.FindAll<EventSystem>(includeInactive: true));
        Scenes.FindFirst<UISettingsScreen>()!.Show();
        panel.App.Run(1);
        panel.App.ClickOn("Close");

        // Stays null until the callback comes, which tells a missing answer from a refused reward.
        // After 40 seconds the ad can be left with Escape, and the reward must be granted.
        bool? paid = null;
        SDKManager.Ads.ShowRewardedVideo("RV_Offline", rewarded => paid = rewarded);
        panel.App.Run(40);
        panel.App.PressKey(Key.Escape);
        panel.App.Run(1);
        Assert.True(paid);
    }

    /// <summary>
    /// Returns the distance covered while the key is held for 0.3 seconds. The second run lets the
    /// player come to rest, so that the slowing down is part of the measure and does not leak into
    /// the next one.
    /// </summary>
    private static float WalkedIn(PanelApp panel, Key key)
    {
        var start = Player.instance!.Transform.Position;
        panel.App.KeyDown(key);
        panel.App.Run(0.3);
        panel.App.KeyUp(key);
        panel.App.Run(0.3);
        return Vector3.Distance(start, Player.instance.Transform.Position);
    }
}
