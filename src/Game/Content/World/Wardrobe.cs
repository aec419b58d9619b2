/*
 * Turns the rows of the skin table into the skins each character can wear, and prepares a
 * character's model for changing them. Build splits the rows by wearer: the player's become whole
 * outfits through Outfit, the animals' become tints through Colour, and Fill adds the columns both
 * share. A row that cannot be resolved throws, which stops Build.
 */
using System.Globalization;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Tables;
using Driftrow.Widgets;
using static CharacterManager;

namespace Driftrow.Content.World;

/// <summary>Everybody who can be dressed, with all there is to wear.</summary>
internal static class Wardrobe
{
    public static void Build(WorldTables tables)
    {
        var outfits = tables.Skins.Where(static row => row.Wearer == SkinRow.Group.Player).ToList();
        var colours = tables.Skins.Where(static row => row.Wearer == SkinRow.Group.Animals).ToList();
        // The colours are converted anew for each animal, so no two characters share a Skin or
        // Material object. Four colours and three animals would give twelve skins.
        new SceneObject("Characters").Add<CharacterManager>(m => m.characters =
        [
            new Character { character = Characters.PLAYER, skins = [.. outfits.Select(Outfit)] },
            .. Enum.GetValues<Characters>().Where(static who => who != Characters.PLAYER).Select(who => new Character { character = who, skins = [.. colours.Select(Colour)] }),
        ]);
    }

    /// <summary>Lets a character change what it wears.</summary>
    /// <param name="character">Who wears it.</param>
    /// <param name="model">What it wears at first, below the character.</param>
    public static void Open(SceneObject character, Transform model) => character.Add<CharacterSkin>(skin =>
    {
        skin.defaultModel = model;
        // Both kinds of skin act on the same model, since one replaces it and the other recolours
        // it.
        skin.skinTypeSetup =
        [
            new() { type = Skin.TYPE.MODEL_SWAP, targetLocation = model },
            new() { type = Skin.TYPE.MATERIAL, targetLocation = model },
        ];
    });

    private static Skin Outfit(SkinRow row)
    {
        // The row's skin name must equal an outfit's name exactly.
        var look = AnimalCatalog.Outfits.FirstOrDefault(outfit => outfit.Name == row.Skin) ?? throw row.Error($"there is no outfit \"{row.Skin}\"");
        return Fill(row, new Skin { type = Skin.TYPE.MODEL_SWAP, model = Actor.Of(look), displayModel = AnimalModel.Of(look), icon = Icons.Of("star") });
    }

    private static Skin Colour(SkinRow row)
    {
        // Expects bare hex digits: "FF8800" gives 0xFF8800, while a leading "#" or an empty cell
        // is rejected.
        if (!int.TryParse(row.Tint, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var tint)) throw row.Error($"\"{row.Tint}\" is no colour");
        return Fill(row, new Skin { type = Skin.TYPE.MATERIAL, material = new Material(Color.Hex(tint)), icon = Icons.Of("paw") });
    }

    private static Skin Fill(SkinRow row, Skin skin)
    {
        (skin.ID, skin.unlockMethod, skin.value) = (row.Skin, row.Unlock, row.Value);
        (skin.specialAbility, skin.modifierAmount, skin.abilityDescription) = (row.Ability, row.Amount, row.Description);
        return skin;
    }
}
