using Driftrow.Content.World;

namespace Driftrow.Content.MiniGames;

/// <summary>Builds the character that replaces the player during a mini-game.</summary>
internal static class MinigameActor
{
    /// <summary>Builds the character. It has no model until the game calls <see cref="MinigameCharacter.WearPlayerSkin"/>.</summary>
    /// <param name="kind">The game whose tool the character carries, whichever of the game's spots it is played on.</param>
    /// <param name="parent">The game's object tree.</param>
    public static MinigameCharacter Build(RaftMinigame.ID kind, Transform parent)
    {
        var actor = new SceneObject("Actor", parent);
        var character = actor.Add<MinigameCharacter>(c =>
        {
            c.type = kind;
            c.characterID = CharacterManager.Characters.PLAYER;
        });
        SkinSetup.AddSkinComponent(actor, new SceneObject("No Model", actor.Transform).Transform);
        return character;
    }
}
