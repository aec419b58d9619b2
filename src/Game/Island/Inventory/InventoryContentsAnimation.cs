/// <summary>
/// Animates items flying to a position in batches, then runs a callback. The callback runs immediately if the animation is interrupted or
/// the app pauses or quits, so that no goods are lost.
/// </summary>
public sealed class InventoryContentsAnimation : Component
{
    private const float FlightTime = 0.5f;
    private const float BatchDelay = 0.025f;
    private const int MaxBatches = 36;
    private const float ArcHeight = 3;
    private const float HapticTime = 0.1f;

    private List<InventoryDisplay.RenderData> animationRenderData = [];
    private Vector3 target;
    private bool playHaptic;
    private Action? callback;
    private int batchSize;
    private int batches;
    private float time;

    public void AnimateItemsToPosition(List<InventoryDisplay.RenderData> items, Vector3 position, bool playHaptic, Action? callback)
    {
        animationRenderData = items;
        target = position;
        this.playHaptic = playHaptic;
        this.callback = callback;
        batches = Math.Min(items.Count, MaxBatches);
        batchSize = items.Count / Math.Max(1, batches);
    }

    /// <summary>Ends the animation and runs its callback now.</summary>
    public void Finish()
    {
        Complete();
        Scenes.Destroy(Object);
    }

    protected override void OnFrame()
    {
        time += Clock.Delta;
        var toTarget = Vector3.Transform(target - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(Transform.Rotation));
        for (var i = 0; i < animationRenderData.Count; i++)
        {
            // The last batch takes what is left over.
            var t = (time - (Math.Min(i / batchSize, batches - 1) * BatchDelay)) / FlightTime;
            if (t > 0)
                Fly(animationRenderData[i], Math.Min(t, 1), toTarget, up);
        }

        // Haptics play when each batch starts and when it arrives.
        if (playHaptic && time - Clock.Delta < batches * BatchDelay)
            HapticUtil.LimitedHaptic(HapticTime);
        if (time >= (batches * BatchDelay) + FlightTime)
            Scenes.Destroy(Object);
    }

    protected override void OnLateFrame() => InventoryDisplay.Draw(animationRenderData, Transform);

    protected override void OnAppPause(bool paused)
    {
        if (paused)
            Complete();
    }

    protected override void OnAppQuit() => Complete();

    protected override void OnDisabled() => Complete();

    private void Fly(InventoryDisplay.RenderData item, float t, Vector3 toTarget, Vector3 up)
    {
        if (!item.draw)
            return;
        item.position = (toTarget * t) + (up * (MathF.Sin(t * MathF.PI) * ArcHeight));
        if (t < 1)
            return;
        item.draw = false;
        if (playHaptic)
            HapticUtil.LimitedHaptic(HapticTime);
    }

    private void Complete()
    {
        var pending = callback;
        callback = null;
        if (pending != null)
            Guard.Run(pending, this);
    }
}
