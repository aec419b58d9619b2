using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A switch, its knob at the right when it is on. What is put in stands before it, as a caption does.</summary>
public sealed class Toggle : ValueElement<bool>, IPointerListener
{
    private static readonly Vector2 SwitchSize = new(112, 60);

    private float slid;

    public Toggle()
    {
        CatchesPointer = true;
        Arrange = Arrangement.Row;
        MinHeight = SwitchSize.Y;
        Padding = (0, 0, SwitchSize.X + Style.SmallGap, 0);
    }

    public bool IsOn
    {
        get => Value;
        set => Value = value;
    }

    protected internal override void OnCreated() => slid = Value ? 1 : 0;

    protected internal override void OnFrame()
    {
        var aim = Value ? 1f : 0;
        if (slid != aim) slid = Math.Clamp(slid + (Math.Sign(aim - slid) * Clock.UnscaledDelta / Style.PressTime), 0, 1);
    }

    protected internal override void Draw(UiPainter painter)
    {
        var area = new UiRect(Area.Right - SwitchSize.X, Area.Center.Y - (SwitchSize.Y / 2), SwitchSize.X, SwitchSize.Y);
        painter.Box(area, slid > 0.5f ? Style.SwitchOn : Style.SwitchOff);
        painter.Box(new UiRect(area.X + (slid * (area.Width - area.Height)), area.Y, area.Height, area.Height), Style.Knob);
    }

    void IPointerListener.OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable) Value = !Value;
    }
}
