using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>A small button that lets others slide out at its left, and takes them back.</summary>
public sealed class Drawer : UiElement
{
    private const float SlideTime = 0.18f;
    private const float ButtonSize = 100;
    private const float Distance = 16;

    private UiElement inside = null!;
    private bool isOpen;
    private float share;

    public static Drawer Of(string icon, params ReadOnlySpan<UiElement?> buttons)
    {
        var drawer = Make<Drawer>(icon);
        drawer.inside = drawer.Put(Row(buttons).Spaced(Distance).Aligned(Justify.End).At(Anchors.Left).Hidden());
        drawer.inside.AnchorPivot = new Vector2(1, 0.5f);
        // It reaches out of the drawer, which would else keep it narrow.
        drawer.inside.MinWidth = (buttons.Length * (ButtonSize + Distance)) - Distance;
        return drawer.WithChildren(Widget.IconButton(icon, () => drawer.isOpen = !drawer.isOpen)).Sized(ButtonSize, ButtonSize);
    }

    protected override void OnFrame()
    {
        var aim = isOpen ? 1 : 0;
        if (share == aim) return;
        var step = Clock.UnscaledDelta / SlideTime;
        share = isOpen ? Math.Min(1, share + step) : Math.Max(0, share - step);
        inside.Object.SetActive(share > 0);
        inside.Alpha = share;
        inside.Position = new Vector2((60 * (1 - share) * (1 - share)) - Distance, 0);
    }
}
