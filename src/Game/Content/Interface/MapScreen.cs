/*
 * Assembles two screens from widgets: the scrollable map, and an overview seen through its own
 * overhead camera. Both methods build the buttons first, because the screen is created around
 * them; the click handlers therefore capture a local variable that is filled only afterwards, and
 * must not run before that. The finished screen then receives the widgets, textures and camera
 * that it works with.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>Builds the map screen, which fills most of the window, and the bird's-eye view.</summary>
public static class MapScreen
{
    private const float MaxWidth = 2400;
    private const float OverviewCameraHeight = 60;

    private static readonly BoxLook sea = new()
    {
        Top = Color.Hex(0x2CC0D2),
        Bottom = Color.Hex(0x1595BC),
        Radius = 30,
    };

    public static UIMapScreen Build()
    {
        UIMapScreen? screen = null;
        var picture = Make<RawImage>("Picture").With(static p => p.AlignSelf = Align.Center);
        var view = Make<ScrollView>("View").WithLook(sea).High(0).Growing();
        view.Horizontal = true;
        // The view neither reacts to the wheel nor shows bars. UIMapControls is given the same
        // view and picture below.
        view.HandlesWheel = false;
        view.ShowsBars = false;
        view.Enabled = false;
        view.Put(picture);
        view.Inside.Justify = Justify.Center;
        // Opens the prestige offer.
        var prestige = TextButton("New Horizons", Style.Yellow, static () => UIPrestige.instance?.Show(), "crown");
        var overview = TextButton("Overview", Style.Blue, () => screen!.OnClickOverview(), "boat");
        var panel = RibbonPanel("Map", view, Row(overview, prestige).Spaced(Style.Gap).Aligned(Justify.Center))
            .High(Length.Percent(86))
            .Wide(Length.Percent(94))
            .With(static p => p.MaxWidth = MaxWidth);
        panel.WithChildren(CloseButton(() => screen!.OnClickClose()));
        screen = ScreenFrame.Of<UIMapScreen>("Map Screen", panel);
        // The switch sits on the panel and not on the button, so it still runs after it has
        // deactivated the button. With 59 tiles the button is hidden; with 60 it shows if a
        // prestige level is left.
        screen.panel.Add<PrestigeButtonSwitch>(s => s.Button = prestige.Object);
        screen.scrollView = view;
        screen.map = picture;
        screen.texBackground = MapTextures.Foam();
        screen.texNormalTile = MapTextures.Deck();
        screen.texTransparent = MapTextures.Transparent();
        screen.texGenericBuilding = Icons.Of("house").Texture;
        screen.texWarehouseBuilding = Icons.Of("box").Texture;
        screen.texUnlockTile = MapTextures.ForSale();
        // The textures are painted anew on each call of Build, so build the screen once and keep
        // it.
        screen.texPlayerPosition = MapTextures.PlayerMarker();
        screen.Object.Add<UIMapControls>(controls =>
        {
            controls.scroll = view;
            controls.image = picture;
        });
        return screen;
    }

    /// <summary>Builds the bird's-eye view. Its only control is a back button, so that the world is not covered.</summary>
    public static UIMinimap BuildOverview()
    {
        UIMinimap? screen = null;
        var back = TextButton("Back to the raft", Style.Green, () => screen!.Hide()).Wide(560).At(Anchors.Bottom, 0, 60);
        screen = ScreenFrame.Of<UIMinimap>("Bird's View", back, backdrop: Backdrop.None);
        screen.backButton = back;
        // A drag pans the view here, so the player must not walk and zones must not trigger.
        screen.coversGame = true;
        // The camera hangs 60 units above the origin, and the turn of 90 degrees about X makes it
        // look straight down.
        var cameraObject = new SceneObject("Bird")
        {
            Transform = { LocalPosition = new Vector3(0, OverviewCameraHeight, 0), LocalAngles = new Vector3(90, 0, 0) },
        };
        // The camera is marked as main but starts disabled, so building the screen does not change
        // the view. The screen holds it as overheadCamera for switching it on.
        screen.overheadCamera = cameraObject.Add<Camera>(static c =>
        {
            c.IsMain = true;
            c.IsOrthographic = true;
            c.Enabled = false;
        });
        cameraObject.Add<MiniMapCamera>();
        return screen;
    }
}
