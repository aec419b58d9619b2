using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A push button. Its face and content move down while it is pressed.</summary>
public class Button : UiElement, IPointerListener
{
    private float pressAmount;

    public Button()
    {
        CatchesPointer = true;
        Arrange = Arrangement.Row;
        Justify = Justify.Center;
        Gap = Style.SmallGap;
        MinHeight = Style.ButtonHeight;
        // The extra bottom padding centres the content on the face, above the lip.
        Padding = (30, 8, 30, 8 + ButtonLook.LipHeight);
    }

    public ButtonLook ButtonLook { get; set; } = Style.Green;

    /// <summary>Raised by a click while the button is usable.</summary>
    public EventList Clicked { get; } = new();

    /// <summary>Whether its clicks are left out of <see cref="UiSystem.ButtonClicked"/>, and so make no sound.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Whether the pointer is holding the button down.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Includes the unpressed position, so that a press near the top edge still hits after the face has moved down.</summary>
    protected internal override UiRect HitArea => Area with { Height = Area.Height + (pressAmount * Lip) };

    protected internal override bool GreysOutChildren => !IsUsable && !ButtonLook.KeepsLookWhenLocked;

    private float Lip => ButtonLook.Lip;

    /// <summary>Raises the click events, if the button is usable.</summary>
    public void Click()
    {
        if (!IsActiveAndEnabled || !IsUsable)
            return;
        if (!IsSilent)
            Guard.Raise(Host.Current.Get<UiSystem>().ButtonClicked, this);
        Clicked.Invoke();
    }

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

    /// <summary>Moves the whole object, so that the content follows the face.</summary>
    private void SetPressAmount(float to)
    {
        Transform.LocalPosition -= new Vector3(0, (to - pressAmount) * Lip, 0);
        pressAmount = to;
    }
}
