/// <summary>The price of a tile grows when the player stands where it is paid, and hops with every coin.</summary>
public sealed class PriceSign : Component
{
    private const float Invitation = 0.18f;
    private const float Hop = 0.14f;
    private const float Pace = 10;

    private BaseWorldSegment segment = null!;
    private Vector3 restSize;
    private double seenPaid;
    private float interest;
    private float hop;

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        restSize = Transform.LocalScale;
        seenPaid = segment.currentPaid;
    }

    protected override void OnFrame()
    {
        var wanted = segment.isPlayerTouchingSideTrigger ? 1 : 0;
        if (segment.currentPaid != seenPaid) (seenPaid, hop) = (segment.currentPaid, 1);
        else if (wanted == interest && hop == 0) return;
        interest = Approach(interest, wanted);
        hop = Approach(hop, 0);
        Transform.LocalScale = restSize * (1 + (interest * Invitation) + (hop * Hop));
    }

    private static float Approach(float value, float goal)
    {
        var next = float.Lerp(value, goal, Math.Min(1, Clock.Delta * Pace));
        return Math.Abs(next - goal) < 0.01f ? goal : next;
    }
}
