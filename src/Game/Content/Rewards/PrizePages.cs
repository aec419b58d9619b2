using Driftrow.Content.Interface;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>What the prize screens of the chest and the piggy bank share: a row of cards, of which one is seen at a time.</summary>
internal static class PrizePages
{
    private const float Height = 900;

    /// <summary>Turns a screen's shade into deep sea that hides the game, and returns that backdrop.</summary>
    public static UiElement CoverGame(KyrraSDK.BaseUIScreen screen) =>
        screen
            .Get<Canvas>()!
            .Find<UiElement>("Backdrop")!
            .WithLook(new BoxLook { Top = Color.Hex(0x1A6688), Bottom = RewardsStyle.Deep.Bottom });

    /// <summary>The window through which one page is seen.</summary>
    /// <param name="content">The row that takes the pages and slides.</param>
    public static UiElement Viewport(float pageWidth, out UiElement content) =>
        Stack(Row().Named("Pages").High(Height).At(Anchors.Left).Out(out content))
            .Named("Prizes")
            .Sized(pageWidth, Height)
            .With(static view => view.Clips = true);

    /// <summary>A page with a card: a picture in rays and a title, and a description if wanted.</summary>
    public static UiElement Page(float pageWidth, out RawImage icon, out Label title, Label? description = null)
    {
        icon = Make<RawImage>("Prize").Sized(340, 340).At(Anchors.Center);
        icon.Object.Add<Animator>(static a => a.Controller = PrizeStates.Hover);
        title = Caption(Style.Number with { Size = 68 }, 170);
        var card = Column(Sunburst.Stage(780).High(480).WithChildren(icon), title, description)
            .WithLook(Style.Panel)
            .Padded(Style.PanelPadding)
            .Spaced(Style.SmallGap)
            .Wide(740);
        return Stack(card.At(Anchors.Center)).Named("Page").Sized(pageWidth, Height);
    }

    /// <summary>A label for text from the server.</summary>
    public static Label Caption(TextLook look, float maxHeight) =>
        Text("", look, TextAlign.Center)
            .With(label =>
            {
                label.IsRich = false;
                label.MaxHeight = maxHeight;
            });
}
