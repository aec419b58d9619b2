using static RaftMinigame.ID;

namespace Driftrow.Content.MiniGames;

/// <summary>The content of every mini-game, by id.</summary>
internal static class MinigameCatalog
{
    private static readonly (MinigameContent Content, RaftMinigame.ID[] Ids)[] games =
    [
        (new FishingContent(), [FISHING, FISHING_2]),
        (new DivingContent(), [DIVING, DIVING_2]),
    ];

    public static IEnumerable<MinigameContent> All => games.Select(static game => game.Content);

    public static MinigameContent? Of(RaftMinigame.ID id) => Array.Find(games, game => game.Ids.Contains(id)).Content;
}
