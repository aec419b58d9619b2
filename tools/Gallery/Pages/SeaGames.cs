using static RaftMinigame.ID;

namespace Driftrow.Gallery.Pages;

/// <summary>
/// Diving and fishing in the real game. The pages that end in "Alone" release the cast automatically, to show later phases.
/// </summary>
public static class SeaGames
{
    public static void Place() => MinigameLauncher.TeleportTo(FISHING);

    public static void Fishing() => MinigameLauncher.Play(FISHING);

    public static void FishingFromTheSide() => MinigameLauncher.Play(FISHING_2);

    public static void Diving() => MinigameLauncher.Play(DIVING);

    public static void DeepDiving() => MinigameLauncher.Play(DIVING_2);

    public static void FishingAlone() => MinigameLauncher.Play(FISHING, ReleaseCast);

    public static void DivingAlone() => MinigameLauncher.Play(DIVING_2, ReleaseCast, skin: "Diver");

    private static void ReleaseCast(RaftMinigame minigame)
    {
        var game = minigame.gameScene!.Get<SeaGame>()!;
        game.castTime = game.maxCastDuration;
    }
}
