namespace Driftrow.Content.MiniGames.TreeShaking;

/// <summary>Adds falling leaves and sounds to a <see cref="TreeShake"/>.</summary>
internal sealed class TreeShakeEffects : Component
{
    private const float SecondsToFall = 0.8f;

    private TreeShake tree = null!;

    public Particles Leaves { get; set; } = null!;

    /// <summary>Called by the clip at the start of a shake.</summary>
    public void OnShake()
    {
        Leaves.Emit(9);
        SoundManager.PlayClip("rustle");
    }

    protected override void OnCreated()
    {
        tree = GetInParents<TreeShake>()!;
        tree.onHarvest.Add(() => this.After(SecondsToFall, static () => SoundManager.PlayClip("thud")));
        tree.onHarvestComplete.Add(() =>
        {
            FXManager.MakeConfetti(Leaves.Transform.Position);
            SoundManager.PlayClip("win");
        });
    }
}
