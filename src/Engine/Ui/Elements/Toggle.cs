/*
 * Flips a boolean on click and slides a knob towards the side that matches it. The value changes
 * at once, while OnFrame moves knobPosition after it over several frames and Draw reads that
 * position.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>An on/off switch. Added children, such as a caption, are placed to its left.</summary>
public class Toggle : ValueElement<bool>, IPointerListener
{
    /// <summary>
    /// Runs from 0 (off, left) to 1 (on, right).
    /// </summary>
    private float knobPosition;

    public Toggle()
    {
        CatchesPointer = true;
        Arrange = Arrangement.Row;
        MinHeight = SwitchSize.Y;
        // Computed once from the default size; a later change of SwitchSize needs a matching
        // Padding and MinHeight.
        Padding = (0, 0, SwitchSize.X + Style.SmallGap, 0);
    }

    /// <summary>The switch is drawn in the right padding, which must be at least as wide.</summary>
    public Vector2 SwitchSize { get; set; } = new(112, 60);

    public BoxLook OnLook { get; set; } = Style.SwitchOn;

    public BoxLook OffLook { get; set; } = Style.SwitchOff;

    public BoxLook KnobLook { get; set; } = Style.Knob;

    public bool IsOn
    {
        get => Value;
        set => Value = value;
    }

    /// <summary>
    /// Starts at the final position, so a preset value isn't animated.
    /// </summary>
    protected internal override void OnCreated() => knobPosition = Value ? 1 : 0;

    protected internal override void OnFrame()
    {
        var target = Value ? 1f : 0;
        // The clamp makes the knob land exactly on 0 or 1, which ends the movement.
        if (knobPosition != target)
            knobPosition = Math.Clamp(knobPosition + (Math.Sign(target - knobPosition) * Clock.UnscaledDelta / Style.PressTime), 0, 1);
    }

    protected internal override void Draw(UiPainter painter)
    {
        var area = new UiRect(Area.Right - SwitchSize.X, Area.Center.Y - (SwitchSize.Y / 2), SwitchSize.X, SwitchSize.Y);
        painter.Box(area, knobPosition > 0.5f ? OnLook : OffLook);
        painter.Box(new UiRect(area.X + (knobPosition * (area.Width - area.Height)), area.Y, area.Height, area.Height), KnobLook);
    }

    void IPointerListener.OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable)
            Value = !Value;
    }
}
