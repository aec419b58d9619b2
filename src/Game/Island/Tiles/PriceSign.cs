using Side = BaseWorldSegment.TileSide;

/// <summary>
/// Shows a tile's price once the player can reach a side to pay from. The sign grows while the player stands there and bounces on each
/// payment.
/// </summary>
public sealed class PriceSign : Component
{
    private const float Invitation = 0.18f;
    private const float Hop = 0.14f;
    private const float Pace = 10;

    private BaseWorldSegment segment = null!;
    private Canvas sign = null!;
    private bool isPayable;
    private Vector3 restSize;
    private double seenPaid;
    private float interest;
    private float hop;

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        sign = Get<Canvas>()!;
        restSize = Transform.LocalScale;
        seenPaid = segment.currentPaid;
        NavMeshManager.onRebuilt.Add(FindPlaces);
    }

    protected override void OnDestroyed() => NavMeshManager.onRebuilt.Remove(FindPlaces);

    protected override void OnEnabled() => FindPlaces();

    protected override void OnFrame()
    {
        Show();
        var wanted = segment.isPlayerTouchingSideTrigger ? 1 : 0;
        if (segment.currentPaid != seenPaid)
        {
            seenPaid = segment.currentPaid;
            hop = 1;
        }
        else if (wanted == interest && hop == 0)
            return;
        interest = Approach(interest, wanted);
        hop = Approach(hop, 0);
        Transform.LocalScale = restSize * (1 + (interest * Invitation) + (hop * Hop));
    }

    private void Show() => sign.Enabled = isPayable || segment.isPlayerTouchingSideTrigger;

    private void FindPlaces()
    {
        if (!Object.IsActive)
            return;
        isPayable = CanPayAt(Side.LEFT) || CanPayAt(Side.RIGHT) || CanPayAt(Side.TOP) || CanPayAt(Side.BOTTOM);
        Show();
    }

    /// <summary>
    /// Whether the player can pay from a side. A side without room to stand, such as the back of a hut, has its trigger disabled.
    /// </summary>
    private bool CanPayAt(Side side) => segment.triggers.Get(side)!.ActiveSelf && segment.CheckForTile(side, BaseWorldSegment.Space.LOCAL);

    private static float Approach(float value, float goal)
    {
        var next = float.Lerp(value, goal, Math.Min(1, Clock.Delta * Pace));
        return Math.Abs(next - goal) < 0.01f ? goal : next;
    }
}
