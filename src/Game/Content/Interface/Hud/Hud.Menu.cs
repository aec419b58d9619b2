/*
 * Builds the top-right HUD buttons: a column that opens the map, tidal wave, skins and wallet, and
 * above it a gear with a drawer of settings. The screen buttons look up their target at the click
 * and do nothing if it is missing. SoundSwitch and HapticsSwitch turn a given button into a toggle
 * and return it, so that Gear can nest the calls in its drawer.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

// The top right of the HUD: the buttons that open screens.
public static partial class Hud
{
    private const float MenuGap = 20;

    /// <summary>
    /// The map parameter receives the inner column with both the map and the wave button. Build
    /// passes its object on as mapButton, so hiding that object hides the wave button too.
    /// </summary>
    private static UiElement Menu(out UiElement map)
    {
        var wallet = IconButton("purse", null).Named("Wallet");
        wallet.Object.Add<NearWalletButton>();
        var wave = IconButton("wave", static () => UITidalWave.instance?.Show(), Style.SunnyTile);
        // TidalWaveButton sits on the inner column because it deactivates the wave button, and
        // must keep running to activate it again. The vertical offset leaves room for the gear
        // above the menu.
        return Column(
                Column(IconButton("map", static () => UIMapScreen.instance?.Show(), Style.SunnyTile), wave)
                    .Spaced(MenuGap)
                    .With(c => c.Object.Add<TidalWaveButton>(b => b.Button = wave.Object))
                    .Out(out map),
                IconButton("shirt", static () => UIShop.instance?.Show()).Named("Skins").WithChildren(Badge().Named("New Skins").Hidden()),
                wallet
            )
            .Named("Menu")
            .Spaced(MenuGap)
            .Aligned(Justify.Start, Align.End)
            .At(Anchors.TopRight, -EdgeMargin, -EdgeMargin - Drawer.ButtonSize - MenuGap);
    }

    /// <summary>Builds the gear in the corner, which opens a menu at its left.</summary>
    private static UiElement Gear()
    {
        // Hidden until the rewards client shows it.
        var discord = Drawer.Item("chat", "Discord", null).Hidden();
        return Stack(
                Drawer.Of(
                    "gear",
                    Drawer.Item("gear", "Settings", static () => Engine.Scenes.FindFirst<UISettingsScreen>()?.Show()),
                    SoundSwitch(Drawer.Item("sound-on", "Sound", null)),
                    HapticsSwitch(Drawer.Item("vibration-on", "Vibration", null)),
                    discord
                )
            )
            .At(Anchors.TopRight, -EdgeMargin, -EdgeMargin);
    }

    /// <summary>
    /// The button must already contain an image, which becomes the icon that the component
    /// switches.
    /// </summary>
    internal static Button SoundSwitch(Button button)
    {
        button.Named("Sound");
        var mute = button.Object.Add<UIMuteButton>(m =>
        {
            m.icon = button.GetInChildren<Image>()!;
            m.soundOnIcon = Icons.Of("sound-on");
            m.soundOffIcon = Icons.Of("sound-off");
        });
        button.Clicked.AddPersistent(mute.ToggleSound);
        return button;
    }

    internal static Button HapticsSwitch(Button button)
    {
        button.Named("Haptics");
        var haptics = button.Object.Add<UIHapticsButton>(h =>
        {
            h.icon = button.GetInChildren<Image>()!;
            h.hapticsOnIcon = Icons.Of("vibration-on");
            h.hapticsOffIcon = Icons.Of("vibration-off");
        });
        button.Clicked.AddPersistent(haptics.ToggleHaptics);
        return button;
    }
}
