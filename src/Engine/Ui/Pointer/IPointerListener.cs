namespace Driftrow.Engine.Ui;

/// <summary>
/// For components, on elements as well as on objects of the world with a collider, that want to hear of the pointer. It
/// tells the nearest listener at or above what it met. Answer only the calls you need.
/// </summary>
public interface IPointerListener
{
    void OnPointerDown(PointerEvent pointer) { }

    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>Pressed and let go over the same listener, without a drag in between.</summary>
    void OnPointerClick(PointerEvent pointer) { }

    void OnPointerEnter(PointerEvent pointer) { }

    void OnPointerExit(PointerEvent pointer) { }
}
