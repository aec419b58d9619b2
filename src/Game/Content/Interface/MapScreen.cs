using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The map, as large as the window allows.</summary>
public static class MapScreen
{
    private const float Widest = 2400;

    private static readonly BoxLook sea = new() { Top = Color.Hex(0x2CC0D2), Bottom = Color.Hex(0x1595BC), Radius = 30 };

    public static UIMapScreen Build()
    {
        UIMapScreen? screen = null;
        var picture = Make<RawPicture>("Picture").With(static p => p.AlignSelf = Align.Center);
        var view = Make<ScrollView>("View").Dressed(sea).Growing();
        (view.Horizontal, view.HearsWheel, view.ShowsBars, view.Enabled) = (true, false, false, false);
        view.Put(picture);
        view.Inside.Spread = Spread.Center;
        // What lies beyond the map: another raft.
        var onward = TextButton("New Horizons", Style.Yellow, static () => UIPrestige.instance?.Show(), "crown").With(static b => b.AlignSelf = Align.Center);
        var panel = Ribboned("Map", view, onward).High(Length.Percent(86)).Wide(Length.Percent(94)).With(static p => p.MaxWidth = Widest);
        panel.Filled(CloseButton(() => screen!.OnClickClose()));
        screen = ScreenFrame.Of<UIMapScreen>("Map Screen", panel);
        (screen.scrollView, screen.map) = (view, picture);
        (screen.texBackground, screen.texNormalTile, screen.texTransparent) = (MapPictures.Foam(), MapPictures.Deck(), MapPictures.Clear());
        (screen.texGenericBuilding, screen.texWarehouseBuilding) = (Icons.Of("house").Texture, Icons.Of("box").Texture);
        (screen.texUnlockTile, screen.texPlayerPosition) = (MapPictures.ForSale(), Icons.Of("pin").Texture);
        screen.Object.Add<UIMapControls>(controls => (controls.scroll, controls.image) = (view, picture));
        return screen;
    }
}
