/*
 * Lays out a HUD with fixed sample values: two counters, a title and a workshop with four resource
 * cards. Only the build button is live. Its handler works on the coin counter that Build passes to
 * Workshop, and on a local tile count that lives as long as the handler.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The interface above the first raft: what the player owns, and the workshop.</summary>
public static class FirstHud
{
    private const int TilePrice = 250;

    public static Canvas Build()
    {
        var canvas = Make<Canvas>("Hud").Filled(
            Row(
                Counter.Of("coin", 1240).Out(out var coins),
                Counter.Of("gem", 36)).Spaced(60).At(Anchors.TopLeft, 52, -40),
            Column(
                Text("Sunny Raft", Style.Title, TextAlign.Center),
                Text("Level 7  •  3 new tiles ready", Style.Subtitle, TextAlign.Center)).At(Anchors.Top, 0, -180),
            Workshop(coins).Wide(1016).At(Anchors.Bottom, 0, 32));
        return canvas;
    }

    private static UiElement Workshop(Counter coins)
    {
        var tiles = 1;
        var workshop = Ribboned(
            "Workshop",
            Grid(
                4,
                ResourceCard.Of("wood", "Timber", 24, 30),
                ResourceCard.Of("coconut", "Coconut", 8, 8),
                ResourceCard.Of("fish", "Fish", 3, 12),
                ResourceCard.Of("pearl", "Pearl", 0, 5)).Spaced(16),
            PriceButton.Of("Build", $"{TilePrice}", null, "hammer").Out(out var build).Wide(600).With(b => b.AlignSelf = Align.Center));
        build.Clicked.Wire(() =>
        {
            coins.Value -= TilePrice;
            // The count goes up before it is multiplied, and the next line relies on the new
            // count. After the first click tiles is 2, so the label reads 500 and the button stays
            // enabled only with at least 500 coins.
            build.Price = $"{TilePrice * ++tiles}";
            build.Interactable = coins.Value >= TilePrice * tiles;
        });
        return workshop;
    }
}
