using static RaftMinigame.ID;

namespace Driftrow.Gallery.Pages;

/// <summary>The shark fight, net throw, tree shake and cooking mini-games in the real game, and their zones on the raft.</summary>
public static class DeckGames
{
    public static void SharkWarning() => MinigameLauncher.TeleportTo(SHARK_ATTACK);

    public static void SharkFight() => MinigameLauncher.Play(SHARK_ATTACK);

    public static void NetRack() => MinigameLauncher.TeleportTo(NET_THROW);

    public static void NetThrow() => MinigameLauncher.Play(NET_THROW);

    public static void SecondNetThrow() => MinigameLauncher.Play(NET_THROW_2, skin: "Pirate");

    public static void CoconutTree() => MinigameLauncher.Play(TREE_SHAKE, Ripen);

    public static void MangoTree() => MinigameLauncher.Play(TREE_SHAKE_2, Ripen);

    public static void KitchenStall() => MinigameLauncher.TeleportTo(COOKING);

    public static void Cooking() => MinigameLauncher.Play(COOKING);

    /// <summary>Fills the tree with fruit, since the page starts the game before any has grown.</summary>
    private static void Ripen(RaftMinigame minigame)
    {
        var tree = minigame.trigger!.Transform.Parent!.GetInChildren<TreeShake>()!;
        tree.currentProduction = tree.maxProduction;
        tree.UpdateModelProduction();
    }
}
