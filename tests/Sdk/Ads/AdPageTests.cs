using Driftrow.Engine.Ui;
using Norvella;
using Norvella.Advertisements;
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
        Assert.Matches(@"(?s)Rewarded Ready.*Active provider: \[AlMax\]", ScreenText.Read());
        app.ClickOn("Hide()");
        app.ClickOn("Show()");
        app.Run(7);
        Assert.Matches(@"(?s)→ Called: Hide\(\);.*→ Called: Show.*← ShowResult Callback.*WasSuccess: True", ScreenText.Read());
    }
}
