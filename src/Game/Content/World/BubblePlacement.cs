using System.Drawing;

namespace Driftrow.Content.World;

/// <summary>
/// Keeps a speech bubble at a constant screen size and fully visible: inside the window, clear of the HUD and above older bubbles. A bubble
/// that does not fit is faded out.
/// </summary>
internal sealed class BubblePlacement : Component
{
    /// <summary>The bubble's scale relative to the HUD.</summary>
    private const float Magnification = 1.12f;

    private const float FadeSpeed = 8;

    /// <summary>The minimum distance from the tail to either end of the plate.</summary>
    private const float TailInset = 40;

    /// <summary>The margins that the HUD occupies at the window's edges, in HUD units.</summary>
    private static readonly Edges hudMargins = new(Left: 225, Top: 150, Right: 195, Bottom: 0);

    /// <summary>The bubbles on the screen, the oldest first.</summary>
    private static readonly PerHost<List<BubblePlacement>> visibleBubbles = new(static () => []);

    private Canvas sign = null!;

    /// <summary>The plate's screen rectangle, in pixels with y up; empty while the bubble is hidden.</summary>
    public RectangleF Area { get; private set; }

    public CharacterDialog Dialog { get; set; } = null!;

    public UiElement Panel { get; set; } = null!;

    public UiElement Plate { get; set; } = null!;

    protected override void OnCreated() => sign = Get<Canvas>()!;

    protected override void OnDisabled() => Hide();

    protected override void OnLateFrame()
    {
        if (!Dialog.visible)
        {
            Hide();
            return;
        }

        if (!visibleBubbles.Value.Contains(this))
            visibleBubbles.Value.Add(this);
        var fits = TryPlace();
        if (!fits)
            Area = RectangleF.Empty;
        var step = FadeSpeed * Clock.UnscaledDelta;
        sign.Alpha = Math.Clamp(sign.Alpha + (fits ? step : -step), 0, 1);
    }

    private void Hide()
    {
        Area = RectangleF.Empty;
        sign.Alpha = 0;
        visibleBubbles.Value.Remove(this);
    }

    /// <returns>Whether the bubble fits on the screen.</returns>
    private bool TryPlace()
    {
        if (Camera.Main is not { } camera)
            return false;
        var anchor = camera.WorldToScreen(Transform.Position);
        if (anchor.Z <= camera.Near)
            return false;

        var window = Host.Current.Platform.Window.Size;
        var hudUnit = MathF.Min(window.X / Canvas.ReferenceSize.X, window.Y / Canvas.ReferenceSize.Y);
        var unit = hudUnit * Magnification;
        var pixelsPerWorldUnit = camera.WorldToScreen(Transform.Position + camera.Transform.Right).X - anchor.X;
        if (unit <= 0 || pixelsPerWorldUnit <= 0)
            return false;
        Transform.LocalScale = new Vector3(unit / pixelsPerWorldUnit / Transform.Parent!.Scale.X);

        sign.EnsureLayout();
        var size = Plate.Size * unit;
        var left = MathF.Max(
            hudMargins.Left * hudUnit,
            MathF.Min(anchor.X - (size.X / 2), window.X - (hudMargins.Right * hudUnit) - size.X)
        );
        var restingBottom = anchor.Y + (sign.Size.Y * unit) - size.Y;
        Area = MoveAboveOlderBubbles(new RectangleF(left, restingBottom, size.X, size.Y));
        Plate.Position = new Vector2((left + (size.X / 2) - anchor.X) / unit, 0);
        Panel.Position = new Vector2(0, (Area.Y - restingBottom) / unit);

        var isAboveTail = MathF.Abs(Plate.Position.X) <= (Plate.Size.X / 2) - TailInset;
        return isAboveTail
            && anchor.Y > 0
            && Area.Y + size.Y <= window.Y - (hudMargins.Top * hudUnit)
            && !IsThoughtOverPlayer(camera, anchor.Z);
    }

    private RectangleF MoveAboveOlderBubbles(RectangleF area)
    {
        var bubbles = visibleBubbles.Value;
        for (var i = 0; bubbles[i] != this; i++)
        {
            if (!bubbles[i].Area.IntersectsWith(area))
                continue;
            area.Y = bubbles[i].Area.Y + bubbles[i].Area.Height + 2;
            // Restart, since the moved bubble may now overlap one that was already checked.
            i = -1;
        }

        return area;
    }

    private bool IsThoughtOverPlayer(Camera camera, float depth)
    {
        if (Dialog.owner is Player || Dialog.speechQuip.ActiveSelf)
            return false;
        var center = camera.ScreenToWorld(new Vector3(Area.X + (Area.Width / 2), Area.Y + (Area.Height / 2), depth));
        return PlayerOcclusion.Overlap(center, Plate.Size * Transform.Scale.X / 2) > 0;
    }
}
