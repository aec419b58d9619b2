/*
 * Walks through the advertising pages as a tester would, by clicking on texts and reading the
 * screen. Open starts an app and goes to one page; Press clicks a button and checks for a text
 * that must then be visible. The steps within a test build on each other, so their order matters.
 */
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.TesterGUI;

namespace Driftrow.Tests.Promo;

/// <summary>The advertising pages, reached through the real tester panel.</summary>
public sealed class TesterPageTests
{
    [Fact]
    public void A_tester_advances_a_pattern_and_becomes_a_payer()
    {
        using var app = Open("Pattern Selector");
        Press(app, "Rewarded", expected: "[Pattern Default] Index: 0 loop: True");
        // The brackets mark the current place in the pattern. They stand at the second letter
        // because the index has gone from 0 to 1.
        Press(app, "Advance Player", expected: "m [m] m c  Mediation");
        Press(app, "Simulate Purchase", expected: "This user has just spent 2usd");
        // The pattern allows for any signs or line breaks between the label and its value.
        Assert.Matches(@"Is Paying user\W+True", app.App.ScreenText);
        Press(app, "Clear Purchase Status", expected: "Paying user flag cleared.");
        Assert.Matches(@"Is Paying user\W+False", app.App.ScreenText);
    }

    [Fact]
    public void A_tester_shows_cross_promotion_ads_directly()
    {
        using var app = Open("Cross-Promotion");
        Press(app, "Hide Banner", expected: "No Banner");
        Press(app, "Check More Games Availability", expected: "[CrossPromo] More Games available? True");
        Press(app, "Show Banner", expected: "[CrossPromoTesterGUI] Banner Shown");
        Press(app, "Show Rewarded", expected: "Kelpkettle");
        // The "Hidden" message depends on the ad being closed, so the test closes it and lets a
        // second pass before it looks.
        app.Phone.WebViews.Fullscreen!.Close();
        app.App.Run(1);
        Assert.Contains("[CrossPromoTesterGUI] Rewarded Hidden", app.App.ScreenText, StringComparison.Ordinal);
    }

    [Fact]
    public void The_mediations_page_copies_the_adapters_and_opens_its_debugger()
    {
        using var app = Open("Applovin MAX");
        Press(app, "Copy adapter versions:", expected: "driftrow-app-open");
        // The screen shows only part of the result; the full list of versions goes to the
        // clipboard, with a line break after each entry.
        Assert.Equal("Android adapters:\nHarbourads: 6.17.0.1\nTidecast: 12.4.2.0\n", Clipboard.Text);
        Press(app, "MAX Debugger", expected: "User consent");
    }

    [Fact]
    public void The_ad_inspector_opens_and_closes()
    {
        using var app = Open("Google Mobile Ads");
        Press(app, "Open Ad Inspector", expected: "Test devices");
        app.App.PressKey(Engine.Input.Key.Escape);
        app.App.Run(1);
        Assert.DoesNotContain("Test devices", app.App.ScreenText, StringComparison.Ordinal);
    }

    private static PromoApp Open(string page)
    {
        // The window is much taller than a phone's, which leaves room for a long page.
        var app = new PromoApp(app => app.App.Window.Size = new System.Numerics.Vector2(540, 2400));
        app.App.Run(3);
        // The service has to exist by now, which is why the app runs for three seconds first.
        Core.GetService<ITesterGUIService>()!.Show();
        app.App.Step(2);
        app.App.ClickOn(page);
        app.App.Step(2);
        return app;
    }

    private static void Press(PromoApp app, string button, string expected)
    {
        app.App.ClickOn(button);
        app.App.Run(0.6);
        // The whole screen text is the failure message, so a failed step shows what was there
        // instead.
        Assert.True(app.App.ScreenText.Contains(expected, StringComparison.Ordinal), app.App.ScreenText);
    }
}
