using Driftrow.Content.World;

namespace Driftrow.Content.MiniGames;

/// <summary>Builds the character that replaces the player during a mini-game.</summary>
internal static class MinigameActor
{
    /// <summary>Builds the character. It has no model until the game calls <see cref="MinigameCharacter.WearPlayerSkin"/>.</summary>
    public static MinigameCharacter Build(RaftMinigame.ID id, Transform parent)
    {
        var actor = new SceneObject("Actor", parent);
        var character = actor.Add<MinigameCharacter>(c =>
        {
            c.type = id;
            c.characterID = CharacterManager.Characters.PLAYER;
        });
        SkinSetup.AddSkinComponent(actor, new SceneObject("No Model", actor.Transform).Transform);
        return character;
    }
}
