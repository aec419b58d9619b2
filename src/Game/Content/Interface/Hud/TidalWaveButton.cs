namespace Driftrow.Content.Interface;

/// <summary>Hides the tidal wave's button while no wave is allowed, as on the bonus island.</summary>
internal sealed class TidalWaveButton : Component
{
    public SceneObject Button { get; set; } = null!;

    protected override void OnFrame() => Button.SetActive(WorldManager.instance is not { canDoTidalWave: false });
}
