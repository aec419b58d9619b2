using Driftrow.Content.Tables;

namespace Driftrow.Content.MiniGames;

/// <summary>Builds what one kind of mini-game needs in the scene. Listed in <see cref="MinigameCatalog"/>.</summary>
internal abstract class MinigameContent
{
    /// <summary>Builds the screen and whatever else all games of this kind share; once for the scene.</summary>
    public virtual void BuildShared() { }

    /// <summary>Builds the tree of a game that is played away from the raft; once for each record. It is switched off.</summary>
    public virtual SceneObject? BuildGame(RaftMinigame minigame) => null;

    /// <summary>
    /// Puts the game's props on its tile, each time a raft is built. A game that is played on the tile sets
    /// <see cref="RaftMinigame.gameScene"/> or wires <see cref="RaftMinigame.onMinigameStart"/> here.
    /// </summary>
    public virtual void Furnish(MinigameRow row, RaftMinigame minigame, Transform floor) { }
}
