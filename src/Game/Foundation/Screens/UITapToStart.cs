/// <summary>An area of the screen that raises an event when it is pressed.</summary>
public sealed class UITapToStart : Component, IPointerListener
{
    public readonly EventList onTap = new();

    public void OnPointerDown(PointerEvent pointer) => onTap.Invoke();

    protected override void OnCreated()
    {
        if (Get<UiElement>() is { } area)
            area.CatchesPointer = true;
    }
}
