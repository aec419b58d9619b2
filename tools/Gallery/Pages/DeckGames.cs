using static RaftMinigame.ID;

namespace Driftrow.Gallery.Pages;

/// <summary>The shark fight, net throw, tree shake and cooking mini-games in the real game, and their zones on the raft.</summary>
public static class DeckGames
{
    public static void SharkWarning() => MinigameFrame.Visit(SHARK_ATTACK);

    public static void SharkFight() => MinigameFrame.Play(SHARK_ATTACK);

    public static void NetRack() => MinigameFrame.Visit(NET_THROW);

    public static void NetThrow() => MinigameFrame.Play(NET_THROW);

    public static void SecondNetThrow() => MinigameFrame.Play(NET_THROW_2, skin: "Pirate");

    public static void CoconutTree() => MinigameFrame.Play(TREE_SHAKE, Ripen);

    public static void MangoTree() => MinigameFrame.Play(TREE_SHAKE_2, Ripen);

    public static void KitchenStall() => MinigameFrame.Visit(COOKING);

    public static void Cooking() => MinigameFrame.Play(COOKING);

    /// <summary>Fills the tree with fruit, since the page starts the game before any has grown.</summary>
    private static void Ripen(RaftMinigame minigame)
    {
        var tree = minigame.trigger!.Transform.Parent!.GetInChildren<TreeShake>()!;
        tree.currentProduction = tree.maxProduction;
        tree.UpdateModelProduction();
    }
}
