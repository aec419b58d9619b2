using Driftrow.Content.Tables;

namespace Driftrow.Content.MiniGames;

/// <summary>Builds what one kind of mini-game needs in the scene. Listed in <see cref="MinigameCatalog"/>.</summary>
internal abstract class MinigameContent
{
    /// <summary>Builds the screen and anything else that all games of this kind share. Called once per scene.</summary>
    public virtual void BuildShared() { }

    /// <summary>
    /// Builds the object tree of a game that is played away from the raft. Called once per <see cref="RaftMinigame"/>; the caller
    /// deactivates the tree.
    /// </summary>
    public virtual SceneObject? BuildGame(RaftMinigame minigame) => null;

    /// <summary>
    /// Puts the game's props on its tile, each time a raft is built. A game that is played on the tile sets
    /// <see cref="RaftMinigame.gameScene"/> or wires <see cref="RaftMinigame.onMinigameStart"/> here.
    /// </summary>
    public virtual void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor) { }
}
