namespace Driftrow.Engine.Ui;

/// <summary>Implemented by components that handle drags. A press becomes a drag once the pointer has moved far enough.</summary>
public interface IDragListener
{
    /// <summary>Whether this listener accepts a drag now. If not, the drag goes to the nearest ancestor that does.</summary>
    bool CanBeDragged => true;

    void OnDragBegin(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnDragEnd(PointerEvent pointer) { }
}
