/*
 * Defines the template from which the shop's grid makes its tiles. The factory builds a button
 * with portrait and name, lays the gleam and markers over it, and passes every part that changes
 * to a UIShopItem on the same object. That component decides what is shown; the tile itself only
 * forwards its clicks to SelectHero.
 */
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>One skin in the shop's grid: its portrait, its name, and markers for new, worn and locked.</summary>
internal static class SkinTile
{
    private const float Height = 226;

    /// <summary>
    /// Handed to UIShopItem as chosenLook, in contrast to the plain card look that a tile starts
    /// with.
    /// </summary>
    private static readonly BoxLook selectedLook = Style.Card with
    {
        Top = Color.Hex(0xFFF6C9),
        Bottom = Color.Hex(0xFFDF83),
        BorderWidth = 9,
        BorderColor = Color.Hex(0xF5A623),
    };
    /// <summary>
    /// Partly transparent, so that the portrait stays visible under the lock.
    /// </summary>
    private static readonly BoxLook lockedLook = new() { Fill = Style.Sand.WithAlpha(0.6f), Radius = 40 };
    private static readonly BoxLook wornLook = Style.SwitchOn with
    {
        Radius = 40,
        ShadowColor = Style.Shade(0.28f),
        ShadowBlur = 6,
        ShadowOffset = 4,
    };

    public static readonly Template Template = new(
        "Skin",
        static () =>
        {
            // No click handler yet: the UIShopItem that handles clicks is added further down.
            var tile = Button(
                    ButtonLook.Bare,
                    null,
                    Column(
                            Picture(null, 158).Out(out var portrait).With(static p => p.AlignSelf = Align.Center),
                            Text("", Style.Body, TextAlign.Center).With(static t => t.Wraps = false).Out(out var name)
                        )
                        .EqualWidth()
                        .Spaced(0)
                )
                .Named("Skin")
                .High(Height)
                .Padded((10, 6, 10, 12))
                .WithLook(Style.Card);
            // The shine starts 260 left of the centre and is clipped to the gleam's area. In the
            // shop's window of 1016 a column is at most about 326 wide, so its left edge lies 163
            // from the centre, while the shine's right edge is at 233: it stays out of sight until
            // something moves it.
            tile.Put(
                    Stack(
                        Make<UiElement>("Shine")
                            .WithLook(new BoxLook { Fill = Color.White.WithAlpha(0.65f) })
                            .Sized(54, 420)
                            .At(Anchors.Center, -260)
                    )
                )
                .Named("Gleam")
                .Filling(9)
                .With(static g => g.Clips = true);
            // Offset beyond the left edge, so the mark overlaps the tile's corner.
            tile.Put(Stack(Picture(Icons.Of("check"), 38).At(Anchors.Center)))
                .Named("Worn")
                .Sized(60, 60)
                .WithLook(wornLook)
                .At(Anchors.TopLeft, -10, 10)
                .Out(out var worn);
            tile.Put(Widget.Badge()).Out(out var newBadge);
            tile.Put(Stack(Picture(Icons.Of("lock"), 84).At(Anchors.Center)))
                .Named("Locked")
                .WithLook(lockedLook)
                .Filling()
                .Out(out var locked);
            // Unlike the other markers, the hand is hidden from the start.
            tile.Put(Widget.PointingHand()).At(Anchors.BottomRight, 26, -44).Hidden().Out(out var hand);
            tile.Object.Add<Animator>(static a => a.Controller = ShopStates.Tile);
            var item = tile.Object.Add<UIShopItem>(i =>
            {
                i.background = tile;
                i.chosenLook = selectedLook;
                i.icon = portrait;
                i.title = name;
                i.lockedBorder = locked.Object;
                i.newMarker = newBadge.Object;
                i.wornMarker = worn.Object;
                i.HelperIcon = hand.Object;
            });
            // Wired last because SelectHero belongs to the item created just above.
            tile.Clicked.AddPersistent(item.SelectHero);
            return tile.Object;
        }
    );
}
