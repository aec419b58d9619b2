namespace Driftrow.Engine.Ui;

/// <summary>Drags as lists; apart from <see cref="PointerEvents"/>, so that a clickable thing lets drags pass to what holds it.</summary>
public sealed class DragEvents : Component, IDragListener
{
    public EventList<PointerEvent> Began { get; } = new();

    public EventList<PointerEvent> Moved { get; } = new();

    public EventList<PointerEvent> Ended { get; } = new();

    void IDragListener.OnDragBegin(PointerEvent pointer) => Began.Invoke(pointer);

    void IDragListener.OnDrag(PointerEvent pointer) => Moved.Invoke(pointer);

    void IDragListener.OnDragEnd(PointerEvent pointer) => Ended.Invoke(pointer);
}
