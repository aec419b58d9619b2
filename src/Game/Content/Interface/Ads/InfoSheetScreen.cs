/*
 * Turns a title and name/value pairs into a ribbon panel with one card per pair, placed on a
 * system view canvas. The rows are read once while the panel is built, so values that change later
 * need a new sheet.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>A small window with named values, for the debugging screens of the ads SDKs.</summary>
public sealed class InfoSheetScreen : UIBaseScreen
{
    private const int AboveScreens = 300;
    private const float WindowWidth = 900;

    /// <summary>Builds the screen, initially hidden.</summary>
    public static InfoSheetScreen Build(string title, IEnumerable<(string Name, string Value)> rows, Action closed)
    {
        // The close button only gets the caller's action; nothing here hides the sheet, so the
        // action has to do that.
        var window = RibbonPanel(title, Column([.. rows.Select(ValueRow)]).Spaced(16)).WithChildren(CloseButton(closed)).Wide(WindowWidth);
        var screen = ScreenFrame.Of<InfoSheetScreen>(title, window);
        screen.Get<Canvas>()!.AsSystemView(AboveScreens);
        return screen;
    }

    private static UiElement ValueRow((string Name, string Value) row) =>
        Column(Text(row.Name, Style.Small), Text(row.Value, Style.Heading)).Spaced(2).WithLook(Style.Card).Padded((32, 18, 28, 24));
}
