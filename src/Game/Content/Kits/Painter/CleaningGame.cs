namespace Driftrow.Content.Kits.Painter;

/// <summary>
/// Controls the painter's demo scene: its two buttons, the bubbles under the brush, and the layout for the window's shape.
/// </summary>
internal sealed class CleaningGame : Component
{
    /// <summary>The brush's width, as a fraction of the window's shorter side.</summary>
    private const float BrushSize = 0.13f;

    private static readonly Vector3[] portraitPositions = [new(-1.5f, 0, 4.6f), new(1.6f, 0, 1), new(-1.4f, 0, -2.6f)];
    private static readonly Vector3[] landscapePositions = [new(-3.7f, 0, -0.4f), new(0, 0, -0.4f), new(3.7f, 0, -0.4f)];

    private double refreshBarsUntil;

    public DirtyObject[] Items { get; set; } = [];

    public Transform Raft { get; set; } = null!;

    public void Rinse()
    {
        Items.FirstOrDefault(static item => item.Bar.targetValue < 1)?.Rinse();
        ScheduleBarRefresh();
    }

    public void Restart()
    {
        foreach (var item in Items)
            item.MakeDirty();
    }

    protected override void OnStarted() => Arrange();

    protected override void OnFrame()
    {
        Arrange();
        if (Pointer.IsHeld && !UiInput.IsPointerOver)
            Scrub();
        if (Pointer.IsHeld || Clock.Time > refreshBarsUntil)
            return;

        foreach (var item in Items)
            item.Bar.Refresh();
    }

    /// <summary>
    /// Keeps refreshing the bars for a moment. By themselves they refresh only while painting, and would miss the last strokes and a rinse.
    /// </summary>
    private void ScheduleBarRefresh() => refreshBarsUntil = Clock.Time + (UIPixelProgressBar.RefreshInterval * 1.5);

    private void Scrub()
    {
        ScheduleBarRefresh();
        if (Clock.Frame % 2 == 0)
            SoapBubbles.Puff(Camera.Main!.ScreenToWorld(new Vector3(Pointer.Position, Camera.Main.Transform.Position.Length() * 0.75f)));
        if (Pointer.WentDown)
            SoundManager.PlayClip("bubbles");
    }

    private void Arrange()
    {
        var camera = Camera.Main!;
        var isWide = camera.Aspect > 1.2f;
        UITexturePainterCursor.SetSize(BrushSize / Math.Max(1, camera.Aspect));
        Raft.LocalRotation = Angles.Yaw(isWide ? -90 : 0);
        foreach (var (item, position) in Items.Zip(isWide ? landscapePositions : portraitPositions))
            item.Transform.LocalPosition = position;

        camera.Transform.Position = isWide ? new Vector3(0, 8.6f, -5.6f) : new Vector3(0, 13.6f, -7.6f);
        camera.Transform.LookAt(new Vector3(0, 0.5f, isWide ? 0 : 0.3f));
    }
}
