namespace Driftrow.Content.Events;

/// <summary>Keeps a screen-space sign below a flying loot animal.</summary>
internal sealed class ScreenAnchor : Component
{
    private const float VerticalOffset = -1.35f;

    public UiElement Sign { get; set; } = null!;

    public Transform Target { get; set; } = null!;

    private static Camera? LootCamera => LootAnimalManager.instance?.lootAnimalUICam.OrNull();

    /// <summary>Enables the loot camera, which only needs to render while an animal exists.</summary>
    protected override void OnCreated() => SetCameraEnabled(true);

    protected override void OnDestroyed() => SetCameraEnabled(false);

    protected override void OnLateFrame()
    {
        if (LootCamera is not { } camera)
            return;
        var screenPoint = camera.WorldToScreen(Target.Position + new Vector3(0, VerticalOffset, 0));
        Sign.ScreenPosition = new Vector2(screenPoint.X, screenPoint.Y);
    }

    private static void SetCameraEnabled(bool on)
    {
        if (LootCamera is { } camera)
            camera.Enabled = on;
    }
}
