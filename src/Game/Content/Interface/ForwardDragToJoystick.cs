namespace Driftrow.Content.Interface;

/// <summary>Forwards a drag on a panel to the joystick, so that the player can walk without closing the menu.</summary>
internal sealed class ForwardDragToJoystick : Component, IDragListener
{
    void IDragListener.OnDragBegin(PointerEvent pointer) => Player.instance?.joystick.TakeOverDrag(pointer.Start);
}
