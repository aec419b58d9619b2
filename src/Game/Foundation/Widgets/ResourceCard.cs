/*
 * Builds a card with a picture, a name and a progress bar with the amount written on it. Of
 * creates the parts once, and the two Show overloads update them in place: one the amounts, the
 * other the picture and name.
 */
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Widgets;

/// <summary>A resource with its picture, its name, and how much there is of what is needed.</summary>
public sealed class ResourceCard : UiElement
{
    private Image picture = null!;
    private Label title = null!;
    private ProgressBar bar = null!;
    private Label amount = null!;

    public static ResourceCard Of(string icon, string name, int have, int limit)
    {
        var card = Make<ResourceCard>(name).Dressed(Style.Card).Padded((20, 12, 20, 24)).Spaced(6);
        card.Arrange = Arrangement.Column;
        card.Filled(
            Picture(Icons.Of(icon), 124).Out(out card.picture).With(p => p.AlignSelf = Align.Center),
            Text(name, Style.Body, TextAlign.Center).With(t => t.Wraps = false).Out(out card.title),
            Make<ProgressBar>().Out(out card.bar).High(38).Filled(
                Text("", Style.OnBar, TextAlign.Center).Filling().With(t => t.Wraps = false).Out(out card.amount)));
        // Must follow Filled, whose arguments assign the bar and label that Show writes to.
        card.Show(have, limit);
        return card;
    }

    public void Show(int have, int limit)
    {
        // The cast avoids integer division, so 3 of 12 gives 0.25, and a limit of 0 gives an empty
        // bar instead of a division by zero.
        bar.Value = limit > 0 ? (float)have / limit : 0;
        amount.Text = $"{have} / {limit}";
    }

    public void Show(string icon, string name)
    {
        picture.Sprite = Icons.Of(icon);
        title.Text = name;
    }
}
