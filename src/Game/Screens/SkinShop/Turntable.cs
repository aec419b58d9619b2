/// <summary>Turns what stands on it: once round when it changed, and as far as the player drags it.</summary>
public sealed class Turntable : Component
{
    private const float SpinTime = 0.9f;
    private const float DegreesPerUnit = 0.6f;

    /// <summary>The share of the way home that is left after a second.</summary>
    private const float Return = 0.02f;

    private float spun = SpinTime;
    private float dragged;
    private bool isHeld;

    public void Spin() => (spun, dragged) = (0, 0);

    /// <summary>Lets the player turn it by dragging over an element.</summary>
    public void TurnWith(UiElement element) => element.CatchingPointer().Object.Add<DragEvents>(drag =>
    {
        drag.Began.AddPersistent(_ => isHeld = true);
        drag.Moved.AddPersistent(pointer => dragged -= pointer.Delta.X * DegreesPerUnit);
        drag.Ended.AddPersistent(_ => isHeld = false);
    });

    protected override void OnFrame()
    {
        spun = Math.Min(SpinTime, spun + Clock.UnscaledDelta);
        var left = 1 - (spun / SpinTime);
        if (!isHeld) dragged = MathF.IEEERemainder(dragged, 360) * MathF.Pow(Return, Clock.UnscaledDelta);
        Transform.LocalAngles = new Vector3(0, dragged + (360 * left * left * left), 0);
    }
}
