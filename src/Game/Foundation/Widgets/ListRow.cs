using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>A row of a shop or upgrade list: an icon, a title with details below it, and buttons on the right.</summary>
public sealed class ListRow : UiElement
{
    private Label title = null!;
    private Label details = null!;

    /// <summary>The title label, for callers that set its text later.</summary>
    public Label TitleLabel => title;

    public Label DetailsLabel => details;

    public static ListRow Of(string icon, string title, string details, params ReadOnlySpan<UiElement?> actions)
    {
        var row = Make<ListRow>(title).WithLook(Style.Card).High(Style.RowHeight).Padded((28, 16)).Spaced(Style.Gap);
        row.Arrange = Arrangement.Row;
        return row.WithChildren(
            Picture(Icons.Of(icon), 140),
            Column(Text(title, Style.Heading).Out(out row.title), Text(details, Style.Small).Out(out row.details)).EqualWidth().Spaced(4),
            Column(actions).Spaced(8).With(c => c.MaxWidth = 420)
        );
    }
}
