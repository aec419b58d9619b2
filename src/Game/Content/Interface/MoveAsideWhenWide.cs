namespace Driftrow.Content.Interface;

/// <summary>Moves a panel from the bottom centre to the bottom right in a wide window, so that it does not hide the player.</summary>
internal sealed class MoveAsideWhenWide : Component
{
    /// <summary>The minimum gap between the moved panel and the centre of the window.</summary>
    private const float Clearance = 260;

    private static readonly Anchors right = Anchors.At(0.985f, 0);

    protected override void OnFrame()
    {
        var panel = Get<UiElement>()!;
        var hasRoom = (panel.Canvas!.Size.X / 2) - panel.Width.Value > Clearance;
        (panel.Anchors, panel.AnchorPivot) = hasRoom ? (right, new Vector2(1, 0)) : (Anchors.Bottom, default(Vector2?));
    }
}
