using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.MiniGames;

/// <summary>Tints its object's white mesh with the fur colour of the player's current outfit.</summary>
internal sealed class OutfitTint : Component
{
    /// <summary>The look of the player's active skin.</summary>
    public static AnimalLook PlayerLook
    {
        get
        {
            var skin = CharacterManager.instance?.GetCharacter(CharacterManager.Characters.PLAYER)?.activeSkin?.ID;
            return AnimalCatalog.Outfits.FirstOrDefault(outfit => outfit.Name == skin) ?? AnimalCatalog.Sailor;
        }
    }

    protected override void OnEnabled() => Get<MeshRenderer>()!.Material.Color = PlayerLook.Fur;
}
