/*
 * Builds three separate screens: settings, the rating prompt and the game reset. Each method
 * composes a ribbon panel, wraps it with ScreenFrame and gives the screen the parts it controls.
 * The buttons come first and refer to the screen through a captured variable, which has to be set
 * before a click arrives. SettingRow and Star supply the repeated pieces.
 */
using Driftrow.Widgets;
using Norvella.TesterGUI;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>Builds the settings screen, the rating prompt and the screen that resets the game.</summary>
public static class SettingsScreens
{
    private const int StarCount = 5;

    public static UISettingsScreen Settings()
    {
        UISettingsScreen? screen = null;
        // The icon button has no click action of its own. SoundSwitch has to put a UIMuteButton on
        // it, since that component is fetched below for the screen.
        var sound = Hud.SoundSwitch(IconButton("sound-on", null));
        var panel = RibbonPanel(
                "Settings",
                SettingRow("Sound", sound),
                SettingRow("Vibration", Hud.HapticsSwitch(IconButton("vibration-on", null))),
                Row(
                        TextButton("Privacy", Style.Blue, () => screen!.OnPrivacyPolicyClicked(), "shield").EqualWidth(),
                        TextButton("Terms", Style.Blue, () => screen!.OnTermsOfUseClicked(), "scroll").EqualWidth()
                    )
                    .Spaced(Style.Gap),
                TextButton("More games", Style.Yellow, MoreGamesScreen.Open, "game").Out(out var moreGames)
            )
            .Wide(860);
        // Only tester builds get this button. It has no click action either; the added
        // OpenTesterGUIButton component is there for that.
        if (Norvella.Utility.Application.IsTesterBuild)
        {
            panel.Put(TextButton(OpenTesterGUIButton.Caption, Style.Yellow, null)).Object.Add<OpenTesterGUIButton>();
        }

        panel.WithChildren(CloseButton(() => screen!.Hide()));
        screen = ScreenFrame.Of<UISettingsScreen>("Settings Screen", panel);
        screen.moreGamesButton = moreGames.Object;
        screen.muteButton = sound.Get<UIMuteButton>()!;
        return screen;
    }

    public static UIRatingScreen Rating()
    {
        UIRatingScreen? screen = null;
        var filled = new List<SceneObject>();
        var stars = Row().Spaced(10).Aligned(Justify.Center);
        // Star receives i as an argument, so each handler keeps its own index. A lambda written
        // here that captured i would see 5 for each star, because the loop shares one variable.
        for (var i = 0; i < StarCount; i++)
            stars.Put(Star(i, filled, index => screen!.OnClickStar(index)));
        var later = OfferFrame.DeclineButton("Later", () => screen!.OnClickLater());
        var panel = RibbonPanel(
                "Enjoying Driftrow?",
                Text("How many stars would you give the game?", Style.Heading, TextAlign.Center),
                stars,
                Row(later.EqualWidth(), TextButton("Rate", Style.Green, () => screen!.OnClickRate()).EqualWidth()).Spaced(Style.Gap)
            )
            .Spaced(36)
            .Wide(940);
        screen = ScreenFrame.Of<UIRatingScreen>("Rating", panel);
        screen.backButton = later;
        // The list is in order of index, as Star adds one object per call: entry 2 belongs to the
        // third star, whose click reports 2.
        screen.filledStars = filled;
        screen.googlePlayID = AppInfo.Identifier;
        return screen;
    }

    public static UIDebugScreen Debug()
    {
        UIDebugScreen? screen = null;
        var panel = RibbonPanel(
                "Reset Game",
                Text("This deletes your raft, coins, quests and skins, and closes the game.", Style.Heading, TextAlign.Center),
                TextButton("Delete everything", Style.Red, () => screen!.OnClickResetGame(), "bin")
            )
            .Spaced(36)
            .Wide(860);
        panel.WithChildren(CloseButton(() => screen!.Hide()));
        // The assignment within the return is needed, because both handlers above read this
        // variable when clicked.
        return screen = ScreenFrame.Of<UIDebugScreen>("Debug Screen", panel);
    }

    /// <summary>
    /// The growing label takes up the free width and so pushes the button to the far end of the
    /// row.
    /// </summary>
    private static UiElement SettingRow(string name, Button button) =>
        Row(Text(name, Style.Heading).Growing(), button).WithLook(Style.Card).Padded((32, 14));

    /// <summary>Builds a rating button: an empty star, overlaid by an initially hidden filled one.</summary>
    private static Button Star(int index, List<SceneObject> filled, Action<int> clicked)
    {
        var star = Button(ButtonLook.Bare, () => clicked(index)).Named($"Star {index + 1}").Sized(150, 150).Padded(0);
        // Free arrangement lets the two pictures lie on top of each other instead of side by side.
        // The filled one is put in second, so it covers the faded one once it is shown.
        star.Arrange = Arrangement.Free;
        star.Put(Picture(Icons.Of("star"), 140)).Tint = Color.Hex(0x8A7A66, 0.35f);
        filled.Add(star.Put(Picture(Icons.Of("star"), 140)).Hidden().Object);
        return star;
    }
}
