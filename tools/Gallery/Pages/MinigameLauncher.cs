using Driftrow.Engine;

namespace Driftrow.Gallery.Pages;

/// <summary>Starts a mini-game in the real game scene, for the mini-games' gallery pages.</summary>
internal static class MinigameLauncher
{
    /// <summary>Unlocks the raft up to the mini-game's tile and starts the mini-game 0.3 s after the scene.</summary>
    /// <param name="id">The game.</param>
    /// <param name="started">Runs when the game has started, to bring it into a later phase.</param>
    /// <param name="skin">The player's outfit.</param>
    public static void Play(RaftMinigame.ID id, Action<RaftMinigame>? started = null, string skin = "Sailor") =>
        TeleportTo(
            id,
            minigame =>
            {
                var player = CharacterManager.instance!.GetCharacter(CharacterManager.Characters.PLAYER)!;
                var outfit = player.skins.First(candidate => candidate.ID == skin);
                outfit.UnlockSkin();
                player.activeSkin = outfit;
                ShopManager.onChangeSkin.Invoke(outfit);

                RaftMinigameManager.StartMinigame(minigame);
                started?.Invoke(minigame);
            }
        );

    /// <summary>Unlocks the raft up to the mini-game's tile and teleports the player into its zone.</summary>
    public static void TeleportTo(RaftMinigame.ID id, Action<RaftMinigame>? arrived = null)
    {
        var tile = int.Parse(Content.Tables.WorldTables.Current.Minigames.First(row => row.Id == id).Tile);
        Events.Open(
            () =>
            {
                var minigame = RaftMinigameManager.GameForID(id)!;
                Player.instance!.Teleport(minigame.trigger!.Transform.Position);
                CameraFollow.instance!.RefreshInstant(Player.instance.Transform.Position);
                arrived?.Invoke(minigame);
            },
            Math.Max(tile + 2, Events.Tiles)
        );
    }
}
