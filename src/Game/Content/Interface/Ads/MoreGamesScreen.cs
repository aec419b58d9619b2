/*
 * Builds the cross-promotion window and hands its parts to the Norvella.CrossPromo components that
 * run it. Open wraps Build in a template and shows the result. Build stacks the video panel, the
 * row of overlay slots, the row of single icons and the button, then copies references to the
 * parts into the screen. The five icons come from two mechanisms: three slots for the overlay and
 * two single displays with their own images.
 */
using Driftrow.Widgets;
using Norvella.CrossPromo;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The cross-promotion screen: a video of one of the publisher's games, five game icons, and a "See all" button.</summary>
public static class MoreGamesScreen
{
    private const int AboveSettings = 20;
    private const int OverlaySlots = 3;
    private const float VideoSize = 820;
    private const float IconSize = 224;
    private const float IconGap = 40;

    /// <summary>The DPI at which the overlay's default icon size of 15 mm equals <see cref="IconSize"/>.</summary>
    private const float ReferenceDpi = IconSize * InteractiveIconsUiOverlay.MmInInch / 15;

    /// <summary>
    /// Each call makes a new template and builds from it, and no reference to the screen is kept
    /// here.
    /// </summary>
    public static void Open() => new Template("More Games Screen", Build).Build<UIMoreGamesScreen>().Show();

    private static SceneObject Build()
    {
        // The button handlers capture this variable, not its value. It is still null while the
        // panel is built and is set before the method returns, so the handlers may use it on a
        // click but not during building.
        UIMoreGamesScreen? screen = null;
        var panel = RibbonPanel(
            "More games",
            VideoPanel(out var film, out var placeholder),
            Overlay(out var overlay),
            SingleIcons(out var singleIcons),
            TextButton("See all", Style.Green, () => screen!.OnSeeAllClicked(), "game").Out(out var seeAll)
        );
        // The padding is added on both sides, so the content keeps a width of VideoSize and the
        // video panel, which is VideoSize high, stays square.
        panel.Wide(VideoSize + (2 * Style.PanelPadding)).WithChildren(CloseButton(() => screen!.Hide()));
        screen = ScreenFrame.Of<UIMoreGamesScreen>("More Games Screen", panel, AboveSettings);
        // With this DPI the overlay's 15 mm icons come out at 224 units, the size that the single
        // icons are given directly, so both rows match.
        screen.Get<Canvas>()!.ReferenceDpi = ReferenceDpi;
        screen.videoPlayer = film;
        screen.placeholder = placeholder;
        screen.overlay = overlay;
        screen.singleIcons = singleIcons;
        screen.seeAll = seeAll;
        return screen.Object;
    }

    /// <summary>
    /// The stack draws its children in order: framed film, ad mark, then placeholder. While the
    /// placeholder is active it therefore covers the other two.
    /// </summary>
    private static UiElement VideoPanel(out NativeAdVideoPlayer player, out UiElement placeholder)
    {
        var image = Make<RawImage>("Film").CatchingPointer().With(static raw => raw.Enabled = false);
        player = image.Object.Add<NativeAdVideoPlayer>(film => film.rawImage = image);
        placeholder = Stack(
                Seascape.Of(VideoSize).Filling(),
                Text("No games in sight right now", Style.Subtitle with { Size = 48 }, TextAlign.Center).At(Anchors.Bottom, 0, 28)
            )
            .Filling();
        return Stack(MediaFrame.Around(image).Filling(), AdScreen.AdMark().At(Anchors.TopLeft, 32, -32), placeholder).High(VideoSize);
    }

    /// <summary>Builds the row of icon slots. The slots have no frame, because empty slots stay visible.</summary>
    private static UiElement Overlay(out InteractiveIconsUiOverlay overlay)
    {
        var slots = Make<SafeArea>().Spaced(IconGap).Aligned(Justify.Center).With(static area => area.Arrange = Arrangement.Row);
        // The overlay's slots are marked by this class name, not passed as references, so a slot
        // without it would be a plain empty element.
        for (var i = 0; i < OverlaySlots; i++)
            slots.Put(Make<UiElement>($"Slot {i + 1}")).AddClass(InteractiveIconsUiOverlay.IconClassname);
        var document = Column(slots).Named("Icon Overlay");
        overlay = document.Object.Add<InteractiveIconsUiOverlay>(static icons =>
        {
            icons.showIconsOnStart = true;
            icons.overrideIconSizeInLayout = true;
        });
        return document;
    }

    private static UiElement SingleIcons(out IconContainer container)
    {
        var group = Row(SingleIcon(1), SingleIcon(2)).Named("Single Icons").Spaced(IconGap).Aligned(Justify.Center);
        container = group.Object.Add<IconContainer>(icons => icons.canvasGroup = group);
        return group;
    }

    /// <summary>
    /// The image serves both as the picture and as the canvas group of its display. The two icons
    /// differ only in name and priority.
    /// </summary>
    private static RawImage SingleIcon(int priority) =>
        Make<RawImage>($"Icon {priority}")
            .Sized(IconSize, IconSize)
            .CatchingPointer()
            .With(image =>
                image.Object.Add<InteractiveIconsUiSingleDisplay>(icon =>
                {
                    icon.image = image;
                    icon.canvasGroup = image;
                    icon.priority = priority;
                })
            );
}
