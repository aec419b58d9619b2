/*
 * Maps each mini-game id to the content object that builds it, with one shared instance for both
 * spots of a game.
 */
using Driftrow.Content.MiniGames.Cooking;
using Driftrow.Content.MiniGames.NetThrow;
using Driftrow.Content.MiniGames.SharkFight;
using Driftrow.Content.MiniGames.TreeShaking;
using static RaftMinigame.ID;

namespace Driftrow.Content.MiniGames;

/// <summary>The content of every mini-game, by id.</summary>
internal static class MinigameCatalog
{
    private static readonly (MinigameContent Content, RaftMinigame.ID[] Ids)[] games =
    [
        (new FishingContent(), [FISHING, FISHING_2]),
        (new DivingContent(), [DIVING, DIVING_2]),
        (new NetThrowContent(), [NET_THROW, NET_THROW_2]),
        (new SharkFightContent(), [SHARK_ATTACK]),
        (new CookingContent(), [COOKING, COOKING_2]),
        (new TreeShakeContent(), [TREE_SHAKE, TREE_SHAKE_2]),
    ];

    public static IEnumerable<MinigameContent> All => games.Select(static game => game.Content);

    /// <summary>
    /// An id without an entry makes Find return a default tuple, whose Content is null, so callers
    /// must handle null. If an id were listed twice, the first entry would win.
    /// </summary>
    public static MinigameContent? Of(RaftMinigame.ID id) => Array.Find(games, game => game.Ids.Contains(id)).Content;
}
