namespace Driftrow.Content.Events;

/// <summary>Keeps a screen-space sign below a flying loot animal.</summary>
internal sealed class ScreenAnchor : Component
{
    private const float Below = -1.35f;

    public UiElement Sign { get; set; } = null!;

    public Transform Target { get; set; } = null!;

    private static Camera? Sky => LootAnimalManager.instance?.lootAnimalUICam.OrNull();

    /// <summary>Enables the loot camera, which only needs to render while an animal exists.</summary>
    protected override void OnCreated() => Watch(true);

    protected override void OnDestroyed() => Watch(false);

    protected override void OnLateFrame()
    {
        if (Sky is not { } camera)
            return;
        var seen = camera.WorldToScreen(Target.Position + new Vector3(0, Below, 0));
        Sign.ScreenPosition = new Vector2(seen.X, seen.Y);
    }

    private static void Watch(bool on)
    {
        if (Sky is { } camera)
            camera.Enabled = on;
    }
}
