/*
 * Opens and closes a sliding menu beside a button. The open state is kept in the shared
 * OpenScreens, which holds one drawer, so opening a second drawer closes the first. Toggle changes
 * that state, and OnFrame moves openFraction towards it and derives the menu's visibility, alpha
 * and position from the fraction.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>
/// A small button that opens a menu at its left. The menu closes with a second click, a press elsewhere or the back key, and when a screen
/// opens.
/// </summary>
public sealed class Drawer : UiElement
{
    public const float ButtonSize = 100;

    private const float SlideTime = 0.18f;
    private const float MenuWidth = 420;
    private const float MenuGap = 16;

    private UiElement menu = null!;
    private UIBaseScreen? screenBelow;
    private float openFraction;

    public bool IsOpen
    {
        get => Screens.OpenDrawer == this;
        // Writing false clears the shared slot whichever drawer holds it, so check IsOpen first.
        private set => Screens.OpenDrawer = value ? this : null;
    }

    private static OpenScreens Screens => Host.Current.Get<OpenScreens>();

    /// <summary>
    /// Presses on the drawer's own button don't count; otherwise the press would close the menu and
    /// the click would reopen it. A press that hits no UI does count.
    /// </summary>
    private bool WasPressedElsewhere =>
        Pointer.WentDown && UiInput.HitsAt(Pointer.Position).FirstOrDefault()?.Transform.IsBelow(Transform) != true;

    public static Drawer Of(string icon, params ReadOnlySpan<UiElement?> items)
    {
        var drawer = Make<Drawer>(icon);
        drawer.menu = drawer.Put(
            Column(items)
                .WithLook(Style.Panel with { Radius = 44 })
                .Padded(22)
                .Spaced(14)
                .CatchingPointer()
                .Wide(MenuWidth)
                .At(Anchors.TopLeft)
                .Hidden()
        );
        drawer.menu.AnchorPivot = new Vector2(1, 1);
        return drawer.WithChildren(Widget.IconButton(icon, drawer.Toggle)).Sized(ButtonSize, ButtonSize);
    }

    /// <summary>A menu item with an icon and a label.</summary>
    public static Button Item(string icon, string label, Action? clicked) =>
        Button(
                ButtonLook.Bare,
                clicked,
                Picture(Icons.Of(icon), 68),
                Text(label, Style.On(Style.Blue) with { Size = 44 }).With(static t => t.Wraps = false)
            )
            .Named(label)
            .WithLook(Style.Tile)
            .High(ButtonSize)
            .Padded((22, 0))
            .Spaced(18)
            .Aligned(Justify.Start)
            .With(static b => b.MinHeight = 0);

    protected override void OnFrame()
    {
        if (IsOpen && (WasPressedElsewhere || (Screens.Top is { } top && top != screenBelow)))
            IsOpen = false;
        // Exact comparison works because Min and Max below end the slide at precisely 1 or 0.
        if (openFraction == (IsOpen ? 1 : 0))
            return;
        var step = Clock.UnscaledDelta / SlideTime;
        openFraction = IsOpen ? Math.Min(1, openFraction + step) : Math.Max(0, openFraction - step);
        menu.Object.SetActive(openFraction > 0);
        menu.Alpha = openFraction;
        // The offset eases out as the menu opens: 44 at fraction 0, -1 at 0.5 and -16, the gap, at
        // 1.
        menu.Position = new Vector2((60 * (1 - openFraction) * (1 - openFraction)) - MenuGap, 0);
    }

    protected override void OnDisabled()
    {
        if (IsOpen)
            IsOpen = false;
        // Skips the slide, so the drawer is fully closed when it is enabled again.
        openFraction = 0;
        menu.Object.SetActive(false);
    }

    private void Toggle()
    {
        IsOpen = !IsOpen;
        // The screen already on top at the click must not close the menu; OnFrame reacts only to a
        // different one.
        screenBelow = Screens.Top;
    }
}
