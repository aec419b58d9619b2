/*
 * Lays out sample widgets on one canvas: counters and icon buttons in the top corners, and a
 * ribboned panel in the centre. Build fills the panel with the columns that Rows, Buttons and
 * Fields return. The button handlers are null and the values are fixed samples, so the sheet shows
 * looks and states, not game data.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>One of everything that screens are made of, to choose from and to judge changes of the style by.</summary>
public static class WidgetSheet
{
    public static Canvas Build() => Make<Canvas>("Widgets").Filled(
        Row(Counter.Of("coin", 12480), Counter.Of("gem", 36)).Spaced(60).At(Anchors.TopLeft, 52, -40),
        Row(IconButton("gift", null).Filled(Badge("3")), IconButton("gear", null)).Spaced(24).At(Anchors.TopRight, -40, -36),
        Ribboned("Upgrades", Rows(), Buttons(), Fields()).Wide(1016).At(Anchors.Center, 0, -60).Filled(CloseButton(null)));

    /// <summary>
    /// One price button is made non-interactable, so that the enabled and the disabled look can be
    /// compared one above the other.
    /// </summary>
    private static UiElement Rows() => Column(
        ListRow.Of("fish", "Fish hut", "Harvest speed: 100%", PriceButton.Of("300", null)),
        ListRow.Of("wood", "Timber", "Level 12  <color=#2F8A35>(+10)</color>", PriceButton.Of("1.2k", null).With(b => b.Interactable = false))).Spaced(Style.Gap);

    private static UiElement Buttons() => Column(
        Row(
            TextButton("Watch", Style.Blue, null, "video").Sharing(),
            TextButton("Claim", Style.Yellow, null, "gift").Sharing()).Spaced(Style.Gap),
        Row(
            TextButton("Cancel", Style.Red, null).Sharing(),
            TextButton("Locked", Style.Green, null).Sharing().With(b => b.Interactable = false)).Spaced(Style.Gap)).Spaced(Style.Gap);

    /// <summary>
    /// The 60% label is plain text that nothing here ties to the slider, so it has to be changed
    /// together with the value 0.6.
    /// </summary>
    private static UiElement Fields() => Column(
        Make<Toggle>("Sound").Filled(Text("Sound").Growing()).With(t => t.IsOn = true),
        Make<Toggle>("Haptics").Filled(Text("Haptics").Growing()),
        Make<Slider>("Volume").Filled(Text("Volume"), Text("60%")).With(s => s.Value = 0.6f),
        Row(
            Make<TextField>("Name").Sharing().With(f => f.Placeholder = "Your name"),
            Make<DropDown>("Fruit").Sharing().With(d => d.Choices = ["Coconut", "Mango", "Banana"])).Spaced(Style.Gap),
        Make<ProgressBar>("Progress").With(b => b.Value = 0.4f)).Spaced(18);
}
