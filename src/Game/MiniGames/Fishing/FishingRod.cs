/// <summary>The angler's rod.</summary>
public sealed class FishingRod : MinigameTool
{
    /// <summary>The tip, through which the line runs and on which the hook hangs.</summary>
    public SceneObject rod = null!;
    public SceneObject reel = null!;
    public SceneObject hook = null!;

    /// <summary>The rod that was enabled last.</summary>
    public static FishingRod? instance => SceneSingleton<FishingRod>.Current;

    /// <summary>The game last passed to <see cref="SetRod"/>.</summary>
    public static FishingGame? fishingGame => SceneSingleton<FishingGame>.Current;

    /// <summary>Assigns the current rod's tip, reel and hook to a game.</summary>
    public static void SetRod(FishingGame game)
    {
        SceneSingleton<FishingGame>.Current = game;
        game.fishingRod = instance!.rod;
        game.fishingReel = instance.reel;
        game.fishingHook = instance.hook;
    }

    protected override void OnEnabled() => SceneSingleton<FishingRod>.Current = this;
}
