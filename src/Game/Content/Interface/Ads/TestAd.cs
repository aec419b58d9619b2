/*
 * Fills the ad frame with a harmless offer panel, so that the ad flow can be tried without a
 * network. AdScreen adds the countdown and closing controls; the caller learns of a click on the
 * offer through the clicked action.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>A placeholder for an ad network's full-screen ad.</summary>
public static class TestAd
{
    private static readonly BoxLook sea = new() { Top = Color.Hex(0x8FE3EE), Bottom = Color.Hex(0x2C93B4) };

    /// <summary>Builds the screen, initially hidden.</summary>
    public static AdScreen Build(bool isRewarded, Action clicked)
    {
        var offer = TextButton("Take a look", Style.Yellow, clicked)
            .Wide(520)
            .WithMargin((0, 16, 0, 0))
            .With(b => b.AlignSelf = Align.Center);
        // A second handler beside the caller's action, so the click gives visible feedback
        // whatever that action does. The caption is not reset.
        offer.Clicked.AddPersistent(() => offer.Caption = "Ship ahoy!");
        var content = RibbonPanel(
                "Test ad",
                Seascape.Of(480),
                Text("Your ad could sail here", Style.Number, TextAlign.Center),
                Text("On a phone, a real ad would play here.", Style.Body, TextAlign.Center),
                offer
            )
            .Wide(960);
        return AdScreen.Build("Test Ad", content, sea, isRewarded);
    }
}
