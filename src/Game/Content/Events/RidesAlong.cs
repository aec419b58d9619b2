namespace Driftrow.Content.Events;

/// <summary>Keeps a sign on the screen below an animal that flies above the world.</summary>
internal sealed class RidesAlong : Component
{
    private const float Below = -1.35f;

    public UiElement Sign { get; set; } = null!;

    public Transform Target { get; set; } = null!;

    protected override void OnLateFrame()
    {
        if (LootAnimalManager.instance?.lootAnimalUICam is not { } camera) return;
        var seen = camera.WorldToScreen(Target.Position + new Vector3(0, Below, 0));
        Sign.ScreenPosition = new Vector2(seen.X, seen.Y);
    }
}
