namespace Driftrow.Engine.Ui;

/// <summary>For components that can be dragged, or drag something else. A press that moves turns into a drag.</summary>
public interface IDragListener
{
    void OnDragBegin(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnDragEnd(PointerEvent pointer) { }
}
