using System.Numerics;

namespace Driftrow.Engine.Ui;

// The press animation: the face moves down over the lip while held. The whole object moves, so that its content follows.
public partial class Button
{
    private float pressAmount;

    private float Lip => ButtonLook.Lip;

    /// <summary>Includes the unpressed position, so that a press near the top edge still hits after the face has moved down.</summary>
    protected internal override UiRect HitArea => Area with { Height = Area.Height + (pressAmount * Lip) };

    protected internal override bool GreysOutChildren => !IsUsable && !ButtonLook.KeepsLookWhenLocked;

    protected internal override void OnFrame()
    {
        var target = IsHeld && IsUsable ? 1 : 0;
        if (pressAmount == target)
            return;
        var step = Clock.UnscaledDelta / Style.PressTime;
        SetPressAmount(target > pressAmount ? Math.Min(target, pressAmount + step) : Math.Max(target, pressAmount - step));
    }

    protected internal override void OnDisabled()
    {
        IsHeld = false;
        SetPressAmount(0);
    }

    protected internal override void Draw(UiPainter painter)
    {
        if (!ButtonLook.Face.IsVisible)
            return;
        var look = IsUsable || ButtonLook.KeepsLookWhenLocked ? ButtonLook : Style.Grey;
        var face = Area.Inset((0, 0, 0, Lip));
        painter.Box(face.Moved(0, -Lip * (1 - pressAmount)), look.LipLook);
        painter.Box(face, look.Face);
    }

    void IPointerListener.OnPointerDown(PointerEvent pointer) => IsHeld = IsUsable;

    void IPointerListener.OnPointerUp(PointerEvent pointer) => IsHeld = false;

    void IPointerListener.OnPointerClick(PointerEvent pointer) => Click();

    private void SetPressAmount(float to)
    {
        Transform.LocalPosition -= new Vector3(0, (to - pressAmount) * Lip, 0);
        pressAmount = to;
    }
}
