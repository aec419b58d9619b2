/*
 * Forwards the router's pointer callbacks to event lists, so other code can subscribe without
 * implementing a listener. The component is itself an IPointerListener, so adding it also makes
 * its object a stop in PointerRouter's ancestor search, which then ends there instead of at a
 * listening parent.
 */
namespace Driftrow.Engine.Ui;

/// <summary>Exposes pointer events as event lists, for objects that need no listener class of their own.</summary>
public sealed class PointerEvents : Component, IPointerListener
{
    public EventList<PointerEvent> Pressed { get; } = new();

    public EventList<PointerEvent> Released { get; } = new();

    public EventList<PointerEvent> Clicked { get; } = new();

    public EventList<PointerEvent> Entered { get; } = new();

    public EventList<PointerEvent> Left { get; } = new();

    void IPointerListener.OnPointerDown(PointerEvent pointer) => Pressed.Invoke(pointer);

    void IPointerListener.OnPointerUp(PointerEvent pointer) => Released.Invoke(pointer);

    void IPointerListener.OnPointerClick(PointerEvent pointer) => Clicked.Invoke(pointer);

    void IPointerListener.OnPointerEnter(PointerEvent pointer) => Entered.Invoke(pointer);

    void IPointerListener.OnPointerExit(PointerEvent pointer) => Left.Invoke(pointer);
}
