namespace Driftrow.Content.Interface;

/// <summary>Moves a panel from the lower middle to the right where the window is wide enough, so that the player stays in sight.</summary>
internal sealed class MoveAsideWhenWide : Component
{
    /// <summary>Between the panel and the middle.</summary>
    private const float Clearance = 260;

    private static readonly Anchors right = Anchors.At(0.985f, 0);

    protected override void OnFrame()
    {
        var panel = Get<UiElement>()!;
        var hasRoom = (panel.Canvas!.Size.X / 2) - panel.Width.Value > Clearance;
        (panel.Anchors, panel.AnchorPivot) = hasRoom ? (right, new Vector2(1, 0)) : (Anchors.Bottom, default(Vector2?));
    }
}
