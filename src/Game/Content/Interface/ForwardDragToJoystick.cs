namespace Driftrow.Content.Interface;

/// <summary>A drag on a panel steers the player as one beside it does, so that nobody has to close a menu to walk on.</summary>
internal sealed class ForwardDragToJoystick : Component, IDragListener
{
    void IDragListener.OnDragBegin(PointerEvent pointer) => Player.instance?.joystick.Take(pointer.Start);
}
