/*
 * Extends the item slot with the merge demo's look. Build creates the elements and hands them to
 * the slot's fields; it serves as the template for the tiles on the board. After that,
 * OnItemUpdated redraws the tile when its item or lock changes, OnDragged adds sound and stars to
 * the result of a drag, and OnFrame animates the lift. MergeOrders calls Sparkle too, for
 * delivered items and opened cells.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Merge;

/// <summary>The look of a tile: a colour and a number for each kind, a lift while it is dragged, and stars after a merge.</summary>
internal sealed class MergeTile : UIItemSlot
{
    public const float Margin = 8;

    public static readonly BoxLook CellLook = new()
    {
        Top = Color.Hex(0xE9CFA3),
        Bottom = Color.Hex(0xF3DFBB),
        Radius = 38,
    };

    private const int Stars = 8;

    private static readonly BoxLook emptyLook = new()
    {
        Top = Color.Hex(0x8EDDE6),
        Bottom = Color.Hex(0xBDF0EE),
        Radius = 38,
    };
    private static readonly BoxLook lockedLook = new() { Fill = Color.Hex(0xB98D5A, 0.38f), Radius = 38 };
    /// <summary>
    /// Indexed by level. Index 0 serves items whose id is not a number, such as the gift, and the
    /// empty tile.
    /// </summary>
    private static readonly int[] tints = [0xFFE08A, 0xFFF1D8, 0xC9F0FA, 0xD5F2B8, 0xE2D5FA, 0xFFD3DE];

    private UiElement plate = null!;
    private UiElement badge = null!;
    /// <summary>
    /// The item that the plate was last drawn for, kept so that an update without a new item does
    /// not replay the pop.
    /// </summary>
    private BaseItem? shownItem;

    public static SceneObject Build()
    {
        var tile = Stack(
                Make<UiElement>("Empty").Filling(Margin).Out(out var empty),
                Stack(
                        Make<Image>("Icon").Filling(26).Out(out var picture),
                        Widget
                            .Badge()
                            .WithLook(Style.Tile with { Radius = 200, BorderWidth = 4, ShadowBlur = 4, ShadowOffset = 2 })
                            .At(Anchors.BottomRight, -8, 8)
                            .Out(out var badge)
                    )
                    .Named("Plate")
                    .Filling(Margin)
                    .Out(out var plate),
                Picture(Icons.Of("lock"))
                    .Named("Lock")
                    .WithLook(lockedLook)
                    .Sized(Length.Auto, Length.Auto)
                    .Padded(62)
                    .Filling(Margin)
                    .Out(out var overlay)
            )
            .Named("Tile")
            .CatchingPointer();

        badge.GetInChildren<Label>()!.TextLook = Style.OnBadge with { OutlineColor = Style.Deep };
        // OnItemUpdated restarts this component and relies on it being on the plate.
        plate.Object.Add<PopIn>();
        tile.Object.Add<MergeTile>(slot =>
        {
            slot.baseNoItem = empty.Object;
            slot.baseHasItem = plate.Object;
            slot.icon = picture;
            slot.lockedOverlay = overlay;
            slot.plate = plate;
            slot.badge = badge;
        });
        return tile.Object;
    }

    public override void OnItemUpdated()
    {
        base.OnItemUpdated();
        // The lock is drawn before the early return below, because a cell can be unlocked while
        // its item stays the same.
        baseNoItem.Get<UiElement>()!.Look = isLocked ? BoxLook.None : emptyLook;

        // On an item the lock moves into a corner, so that the player sees what would unlock it.
        lockedOverlay.Padding = hasItem ? new Edges(Left: 10, Top: 10, Right: 112, Bottom: 112) : 62;
        lockedOverlay.Tint = Color.White.WithAlpha(hasItem ? 1 : 0.7f);
        if (item == shownItem)
            return;

        shownItem = item;
        // An id of "3" gives level 3, its tint and the badge "3". The id "chest1" does not parse
        // and gives level 0, and its badge shows "+" because it is a spawner.
        var level = int.TryParse(item?.id, out var number) ? number : 0;
        plate.Look = Style.Card with { Bottom = Color.Hex(tints[level]), BorderColor = Color.White, ShadowColor = Style.Shade(0.25f) };
        badge.Caption = item is BaseSpawnerItem ? "+" : $"{level}";
        plate.Get<PopIn>()!.Restart();
    }

    public override DragResult OnDragged(BaseItemSlot? target)
    {
        // The base class carries out the drop, so its result has to be known before the sound is
        // chosen. On a merge the stars appear on the target, where the new item is.
        var result = base.OnDragged(target);
        SoundManager.PlayClip(result == DragResult.MERGE_SUCCESS ? "catch-3" : "click");
        if (result == DragResult.MERGE_SUCCESS)
            (target as MergeTile)?.Sparkle();
        return result;
    }

    /// <summary>Plays a burst of stars around the tile.</summary>
    public void Sparkle()
    {
        // The stars are children of the canvas and only copy the tile's position once, so they
        // neither move nor scale with the tile. The callback at the end of the animation destroys
        // them.
        var stars = Get<UiElement>()!
            .Canvas!.Put(Stack([.. Enumerable.Range(0, Stars).Select(static _ => Picture(Icons.Of("star"), 56))]).Named("Stars"));
        stars.ScreenPosition = Get<UiElement>()!.ScreenPosition;
        SimpleAnimation.AnimateLinear(0.45f, Fly, () => Engine.Scenes.Destroy(stars.Object));

        void Fly(float time)
        {
            stars.Alpha = 1 - (time * time * time);
            foreach (var (index, star) in stars.Transform.Children.ToArray().Index())
            {
                // SinCos returns the sine first, hence the order (y, x). The half step puts the
                // first of the eight stars at 22.5 degrees, so none lies exactly on an axis.
                var (y, x) = MathF.SinCos((index + 0.5f) * MathF.Tau / Stars);
                // The stars slow down as they fly out: the radius is 60 at time 0, 157.5 at 0.5
                // and 190 at 1.
                star.Get<UiElement>()!.Position = new Vector2(x, y) * (60 + (130 * time * (2 - time)));
            }
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Halves the remaining distance in each frame, so a lifted icon goes from 1 to 1.125, then
        // 1.1875, towards 1.25.
        icon.Transform.LocalScale = Vector3.Lerp(icon.Transform.LocalScale, new Vector3(isBeingDragged ? 1.25f : 1), 0.5f);
    }
}
