/*
 * Lays out sample widgets on one canvas with fixed captions and amounts, so that their look can be
 * judged without a running game. Build makes the canvas and anchors three groups to it: counters,
 * icon buttons and a ribbon panel. The panel's content comes from three helpers, for list rows,
 * buttons and input fields, and each helper returns a finished column.
 */
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Gallery.Pages;

/// <summary>One of each UI widget, as a reference and for reviewing style changes.</summary>
public static class WidgetSheet
{
    /// <summary>
    /// Offsets count from the anchor with y pointing up, so -40 below TopLeft moves the counters
    /// down into view, while the icon buttons need a negative x as well to stay inside the right
    /// edge.
    /// </summary>
    public static Canvas Build() =>
        Make<Canvas>("Widgets")
            .WithChildren(
                Row(Counter("coin", 12480), Counter("gem", 36)).Spaced(60).At(Anchors.TopLeft, 52, -40),
                Row(IconButton("gift", null).WithChildren(Badge("3")), IconButton("gear", null)).Spaced(24).At(Anchors.TopRight, -40, -36),
                RibbonPanel("Upgrades", Rows(), Buttons(), Fields()).Wide(1016).At(Anchors.Center, 0, -60).WithChildren(CloseButton(null))
            );

    /// <summary>
    /// The second row's price button is disabled, to show that state beside the enabled one. Its
    /// caption carries color markup, and "1.2k" is plain text that no formatter has made.
    /// </summary>
    private static UiElement Rows() =>
        Column(
                ListRow.Of("fish", "Fish hut", "Harvest speed: 100%", PriceButton.Of("300", null)),
                ListRow.Of(
                    "wood",
                    "Timber",
                    "Level 12  <color=#2F8A35>(+10)</color>",
                    PriceButton.Of("1.2k", null).With(b => b.Interactable = false)
                )
            )
            .Spaced(Style.Gap);

    /// <summary>
    /// EqualWidth keeps the buttons of a row alike although their captions differ in length. The
    /// upper row has icons and the lower one has none, with "Locked" showing the disabled state.
    /// </summary>
    private static UiElement Buttons() =>
        Column(
                Row(
                        TextButton("Watch", Style.Blue, null, "video").EqualWidth(),
                        TextButton("Claim", Style.Yellow, null, "gift").EqualWidth()
                    )
                    .Spaced(Style.Gap),
                Row(
                        TextButton("Cancel", Style.Red, null).EqualWidth(),
                        TextButton("Locked", Style.Green, null).EqualWidth().With(b => b.Interactable = false)
                    )
                    .Spaced(Style.Gap)
            )
            .Spaced(Style.Gap);

    /// <summary>
    /// The toggles show both states, since only "Sound" is switched on. The slider's "60%" is a
    /// separate fixed text, so it must be changed together with the value 0.6.
    /// </summary>
    private static UiElement Fields() =>
        Column(
                Make<Toggle>("Sound").WithChildren(Text("Sound").Growing()).With(t => t.IsOn = true),
                Make<Toggle>("Haptics").WithChildren(Text("Haptics").Growing()),
                Make<Slider>("Volume").WithChildren(Text("Volume"), Text("60%")).With(s => s.Value = 0.6f),
                Row(
                        Make<TextField>("Name").EqualWidth().With(f => f.Placeholder = "Your name"),
                        Make<DropDown>("Fruit").EqualWidth().With(d => d.Choices = ["Coconut", "Mango", "Banana"])
                    )
                    .Spaced(Style.Gap),
                Make<ProgressBar>("Progress").With(b => b.Value = 0.4f)
            )
            .Spaced(18);
}
