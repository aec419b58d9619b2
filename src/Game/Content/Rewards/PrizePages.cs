using Driftrow.Content.Interface;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>UI shared by the treasure and piggy bank prize screens: a sliding row of cards, one visible at a time.</summary>
internal static class PrizePages
{
    private const float Height = 900;

    /// <summary>Makes a screen's backdrop opaque dark blue, so that it hides the game, and returns the backdrop.</summary>
    public static UiElement MakeBackdropOpaque(KyrraSDK.BaseUIScreen screen) =>
        screen
            .Get<Canvas>()!
            .Find<UiElement>("Backdrop")!
            .WithLook(new BoxLook { Top = Color.Hex(0x1A6688), Bottom = RewardsStyle.DarkPanel.Bottom });

    /// <summary>Builds the clipping viewport that shows one page.</summary>
    /// <param name="content">The sliding row to which pages are added.</param>
    public static UiElement Viewport(float pageWidth, out UiElement content) =>
        Stack(Row().Named("Pages").High(Height).At(Anchors.Left).Out(out content))
            .Named("Prizes")
            .Sized(pageWidth, Height)
            .With(static view => view.Clips = true);

    /// <summary>Builds a page with one card: an image on a sunburst, a title and an optional description.</summary>
    public static UiElement Page(float pageWidth, out RawImage icon, out Label title, Label? description = null)
    {
        icon = Make<RawImage>("Prize").Sized(340, 340).At(Anchors.Center);
        icon.Object.Add<Animator>(static a => a.Controller = PrizeAnimations.Hover);
        title = Caption(Style.Number with { Size = 68 }, 170);
        var card = Column(Sunburst.BuildPanel(780).High(480).WithChildren(icon), title, description)
            .WithLook(Style.Panel)
            .Padded(Style.PanelPadding)
            .Spaced(Style.SmallGap)
            .Wide(740);
        return Stack(card.At(Anchors.Center)).Named("Page").Sized(pageWidth, Height);
    }

    /// <summary>Builds a label for text from the server, with rich-text tags disabled.</summary>
    public static Label Caption(TextLook look, float maxHeight) =>
        Text("", look, TextAlign.Center)
            .With(label =>
            {
                label.IsRich = false;
                label.MaxHeight = maxHeight;
            });
}
