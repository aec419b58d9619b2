/// <summary>The diver's spear. Its first child is its trail of bubbles.</summary>
public sealed class Spear : MinigameTool
{
    /// <summary>The spear that was enabled last.</summary>
    public static Spear? instance => SceneSingleton<Spear>.Current;

    /// <summary>The game last passed to <see cref="SetSpear"/>.</summary>
    public static DivingGame? diveGame => SceneSingleton<DivingGame>.Current;

    /// <summary>Assigns the current spear and its bubble trail to a game.</summary>
    public static void SetSpear(DivingGame game)
    {
        SceneSingleton<DivingGame>.Current = game;
        game.fishingSpear = instance!.Object;
        game.bubbleStreamParticles = instance.Transform.GetChild(0).Object;
    }

    protected override void OnEnabled() => SceneSingleton<Spear>.Current = this;
}
