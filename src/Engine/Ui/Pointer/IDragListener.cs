namespace Driftrow.Engine.Ui;

/// <summary>For components that can be dragged, or drag something else. A press that moves turns into a drag.</summary>
public interface IDragListener
{
    /// <summary>Whether a drag has something to do here; else it goes on to whatever holds this.</summary>
    bool CanBeDragged => true;

    void OnDragBegin(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnDragEnd(PointerEvent pointer) { }
}
