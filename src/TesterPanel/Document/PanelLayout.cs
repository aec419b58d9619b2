/*
 * Builds the fixed frame of the panel, which PanelResources registers as the template's build
 * function. Build places a pointer-catching background and a full-size column in one stack, and
 * the column takes its parts from BuildHeader and BuildBody. Buttons are created without a click
 * action and the page and console areas are empty, so the names from UIObjectNames are the handles
 * by which they can be found and filled.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Norvella.TesterGUI;

/// <summary>The panel's element tree: header and sliders on top, pages beside the console, the status line below.</summary>
internal static class PanelLayout
{
    /// <summary>How far the background extends beyond the safe area, so that it also dims the edges of the screen.</summary>
    private const float Overscan = 500;

    public static SceneObject Build()
    {
        StyleSheet.Define();
        // A negative inset makes the background larger than its parent, here by 500 units on each
        // side.
        var background = Make<UiElement>(UIObjectNames.Background).CatchingPointer().Filling(-Overscan);
        var status = Row()
            .Named(UIObjectNames.StatusBar)
            .WithLook(Theme.Bar)
            .Padded((8, 3))
            .With(static bar =>
            {
                bar.MinHeight = 24;
                bar.Shrink = 0;
            });
        return Stack(background, Column(BuildHeader(), BuildBody(), status).Filling()).Named("Root").Filling().Object;
    }

    private static UiElement BuildHeader()
    {
        var header = Controls.Label("").Named(UIObjectNames.AppHeaderLabel).EqualWidth().High(36);
        header.ShrinksToFit = true;
        header.Wraps = false;
        var close = Controls.Button("Close", null, UIStyles.cancelButton).Named(UIObjectNames.CloseButtonName).Padded((14, 6));
        var sliders = Row(Slider("Split", UIObjectNames.ConsolePosSliderName), Slider("DPI", UIObjectNames.ScreenScaleSliderName))
            .Spaced(16);
        var warning = Controls
            .Button("The game's event system is active: switch it off", null, UIStyles.cancelButton)
            .Named(UIObjectNames.EventSystemActiveWarning);
        return Column(Row(header, close).Spaced(8), sliders, warning)
            .WithLook(Theme.Bar)
            .Padded((8, 6))
            .Spaced(4)
            .With(static top => top.Shrink = 0);
    }

    private static Slider Slider(string caption, string name)
    {
        var slider = Controls.Slider(caption).Named(name).EqualWidth();
        // Applies to the caption and the value label alike, and replaces the Shrink of 0 that the
        // value label's style class has set. Both texts can then narrow when two sliders share a
        // row.
        foreach (var label in slider.GetAllInChildren<Label>())
        {
            label.Wraps = false;
            label.ShrinksToFit = true;
            label.Shrink = 1;
        }
        return slider;
    }

    private static UiElement BuildBody()
    {
        var pages = Controls.WithThinBars(Make<ScrollView>(UIObjectNames.ToolbarPanelName)).WithLook(Theme.PageColumn).Padded((3, 3, 6, 3));
        pages.Content.Gap = 3;
        var console = Column().Named(UIObjectNames.OutputPanelName).WithLook(Theme.ConsoleArea);
        // The height of 0 with growth makes the body take the space that header and status line
        // leave, whatever its content needs.
        return Row(pages, console).Aligned(Justify.Start, Align.Stretch).High(0).Growing();
    }
}
