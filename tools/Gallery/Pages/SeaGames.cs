using static RaftMinigame.ID;

namespace Driftrow.Gallery.Pages;

/// <summary>
/// Diving and fishing in the real game. The pages that end in "Alone" release the cast automatically, to show later phases.
/// </summary>
public static class SeaGames
{
    public static void Place() => MinigameFrame.Visit(FISHING);

    public static void Fishing() => MinigameFrame.Play(FISHING);

    public static void FishingFromTheSide() => MinigameFrame.Play(FISHING_2);

    public static void Diving() => MinigameFrame.Play(DIVING);

    public static void DeepDiving() => MinigameFrame.Play(DIVING_2);

    public static void FishingAlone() => MinigameFrame.Play(FISHING, LetGo);

    public static void DivingAlone() => MinigameFrame.Play(DIVING_2, LetGo, skin: "Diver");

    private static void LetGo(RaftMinigame minigame)
    {
        var game = minigame.gameScene!.Get<SeaGame>()!;
        game.castTime = game.maxCastDuration;
    }
}
