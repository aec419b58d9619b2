using Side = BaseWorldSegment.TileSide;

/// <summary>
/// Shows a tile's price once the player can reach a side to pay from. The sign grows while the player stands there and bounces on each
/// payment.
/// </summary>
public sealed class PriceSign : Component
{
    private const float HighlightScale = 0.18f;
    private const float BounceScale = 0.14f;
    private const float SmoothingRate = 10;

    private BaseWorldSegment segment = null!;
    private Canvas sign = null!;
    private bool isPayable;
    private Vector3 restScale;
    private double lastPaid;
    private float highlight;
    private float bounce;

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        sign = Get<Canvas>()!;
        restScale = Transform.LocalScale;
        lastPaid = segment.currentPaid;
        NavMeshManager.onRebuilt.Add(RefreshPayable);
    }

    protected override void OnDestroyed() => NavMeshManager.onRebuilt.Remove(RefreshPayable);

    protected override void OnEnabled() => RefreshPayable();

    protected override void OnFrame()
    {
        RefreshVisibility();
        var targetHighlight = segment.isPlayerTouchingSideTrigger ? 1 : 0;
        if (segment.currentPaid != lastPaid)
        {
            lastPaid = segment.currentPaid;
            bounce = 1;
        }
        else if (targetHighlight == highlight && bounce == 0)
            return;
        highlight = Approach(highlight, targetHighlight);
        bounce = Approach(bounce, 0);
        Transform.LocalScale = restScale * (1 + (highlight * HighlightScale) + (bounce * BounceScale));
    }

    private void RefreshVisibility() => sign.Enabled = isPayable || segment.isPlayerTouchingSideTrigger;

    private void RefreshPayable()
    {
        if (!Object.IsActive)
            return;
        isPayable = CanPayAt(Side.LEFT) || CanPayAt(Side.RIGHT) || CanPayAt(Side.TOP) || CanPayAt(Side.BOTTOM);
        RefreshVisibility();
    }

    /// <summary>
    /// Whether the player can pay from a side. A side without room to stand, such as the back of a hut, has its trigger disabled.
    /// </summary>
    private bool CanPayAt(Side side) => segment.triggers.Get(side)!.ActiveSelf && segment.CheckForTile(side, BaseWorldSegment.Space.LOCAL);

    private static float Approach(float value, float goal)
    {
        var next = float.Lerp(value, goal, Math.Min(1, Clock.Delta * SmoothingRate));
        return Math.Abs(next - goal) < 0.01f ? goal : next;
    }
}
