/*
 * Checks the tester pages for ads by reading the screen as text: the page that loads and shows ad
 * units, and the event log. Each test starts its own phone app, shows a page and steps the app so
 * that the page is drawn before it is read.
 */
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.Advertisements;
using Norvella.Advertisements.Selectors;
using Norvella.TesterGUI;
using Norvella.TesterGUI.Advertisements;

namespace Driftrow.Tests.Sdk;

public sealed class AdPageTests
{
    [Fact]
    public void A_tester_uses_the_units_as_the_game_does()
    {
        using var app = new PhoneApp(null, typeof(AdvertisementsService));
        _ = Core.IsInitialized;
        app.Run(6);
        TesterPage.Show(new AdvertisementsFoldout());
        app.Step();
        // The option (?s) lets the dot cross line breaks, so the parts may stand on different
        // lines but must keep this order.
        Assert.Matches(@"(?s)Rewarded Ready.*Active provider: \[AlMax\]", ScreenText.Read());
        app.ClickOn("Hide()");
        app.ClickOn("Show()");
        app.Run(7);
        Assert.Matches(@"(?s)→ Called: Hide\(\);.*→ Called: Show.*← ShowResult Callback.*WasSuccess: True", ScreenText.Read());
    }

    [Fact]
    public void An_event_history_keeps_its_latest_entries()
    {
        using var app = new PhoneApp();
        var page = new HistoryPage();
        TesterPage.Show(page);
        for (var number = 1; number <= 25; number++)
            page.History.AddToHistory($"event {number};");
        app.Step(2);
        // Of 25 entries the last 20 remain, 6 to 25, while the heading still counts all 25.
        Assert.Matches(@"(?s)Ads Event Log \(25\).*\(5 earlier entries removed\).*event 6;.*event 25;", ScreenText.Read());
        Assert.DoesNotContain("event 5;", ScreenText.Read(), StringComparison.Ordinal);
    }

    private sealed class HistoryPage : ITesterGUIFoldout
    {
        public EventHistory History { get; } = new("Ads");

        public string Name => "History";

        public void FillContent(IElementFactory factory) => factory.Add(History.GetVisualElement(factory));
    }
}
