namespace Driftrow.Engine.Ui;

/// <summary>
/// Receives pointer events on a UI element or on a world object with a collider. Events go to the nearest listener on the hit object or its
/// ancestors. All methods are optional.
/// </summary>
public interface IPointerListener
{
    void OnPointerDown(PointerEvent pointer) { }

    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>Called when the pointer was pressed and released over this listener without a drag in between.</summary>
    void OnPointerClick(PointerEvent pointer) { }

    void OnPointerEnter(PointerEvent pointer) { }

    void OnPointerExit(PointerEvent pointer) { }
}
