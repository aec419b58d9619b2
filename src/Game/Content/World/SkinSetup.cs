/*
 * Turns the rows of the skin table into Skin objects and hands them to a CharacterManager, which
 * Build creates on its own scene object. Rows of the Player group become outfits for the player,
 * and rows of the Animals group become tints or toys for the other characters. Separately,
 * AddSkinComponent gives a character one slot per skin type, and BindLeftHand then moves the
 * left-hand slot to the hand. BindLeftHand needs both that component and the finished model, so it
 * comes last, as in PreviewTemplate.
 */
using System.Globalization;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Tables;
using static CharacterManager;

namespace Driftrow.Content.World;

/// <summary>Sets up the skins of the player and the helpers.</summary>
internal static class SkinSetup
{
    /// <summary>Cancels the hand's rest angle, so that a held toy is upright.</summary>
    private static readonly Vector3 toyRotation = new(0, 0, 26);

    public static void Build(WorldTables tables)
    {
        var outfits = tables.Skins.Where(static row => row.Wearer == SkinRow.Group.Player).ToList();
        var forAnimals = tables.Skins.Where(static row => row.Wearer == SkinRow.Group.Animals).ToList();
        // The inner query over forAnimals runs once per character, so each one gets Skin objects
        // of its own.
        new SceneObject("Characters").Add<CharacterManager>(m =>
            m.characters = [
                new Character { character = Characters.PLAYER, skins = [.. outfits.Select(CreateOutfitSkin)] },
                .. Enum.GetValues<Characters>()
                    .Where(static id => id != Characters.PLAYER)
                    .Select(id => new Character
                    {
                        character = id,
                        skins = [.. forAnimals.Select(static row => row.Tint == "" ? CreateToySkin(row) : CreateTintSkin(row))],
                    }),
            ]
        );
    }

    /// <summary>Adds the component that applies skins to a character.</summary>
    /// <param name="character">The character's root object.</param>
    /// <param name="model">The default model, a child of the character.</param>
    /// <param name="isDisplay">Whether the character is a preview in the skin shop.</param>
    public static void AddSkinComponent(SceneObject character, Transform model, bool isDisplay = false) =>
        character.Add<CharacterSkin>(skin =>
        {
            skin.defaultModel = model;
            skin.isDisplayModel = isDisplay;
            // All slots start at the model's root. BindLeftHand looks its slot up by type, so the
            // LEFT_HAND entry must stay in this list.
            skin.skinTypeSetup =
            [
                new() { type = Skin.TYPE.MODEL_SWAP, targetLocation = model },
                new() { type = Skin.TYPE.MATERIAL, targetLocation = model },
                new() { type = Skin.TYPE.LEFT_HAND, targetLocation = model },
            ];
        });

    /// <summary>Sets the attachment point for left-hand skins, once the character's model exists.</summary>
    public static void BindLeftHand(SceneObject character, Transform model) =>
        character.Get<CharacterSkin>()!.skinTypeSetup.Find(static slot => slot.type == Skin.TYPE.LEFT_HAND)!.targetLocation = model.Find(
            $"{PartNames.Body}/{PartNames.HandLeft}/{PartNames.GripLeft}"
        )!;

    /// <summary>The template of a character's preview in the skin shop.</summary>
    public static Template PreviewTemplate(Characters id) =>
        new(
            $"{id} Figure",
            () =>
            {
                var figure = new SceneObject($"{id} Figure");
                var model = AnimalModel.Of(AnimalCatalog.Of(id)).Build(figure.Transform);
                figure.Add<DisplayModel>(f => f.characterID = id);
                AddSkinComponent(figure, model.Transform, isDisplay: true);
                BindLeftHand(figure, model.Transform);
                return figure;
            }
        );

    private static Skin CreateOutfitSkin(SkinRow row)
    {
        // First throws when no outfit has the row's name, so the table and the catalog must agree.
        var look = AnimalCatalog.Outfits.First(outfit => outfit.Name == row.Skin);
        // The worn model comes from WorkerModel and the displayed one from AnimalModel, which
        // PreviewTemplate also uses for its default figure.
        return ApplyRow(
            row,
            new Skin
            {
                type = Skin.TYPE.MODEL_SWAP,
                model = WorkerModel.Of(look),
                displayModel = AnimalModel.Of(look),
            }
        );
    }

    private static Skin CreateTintSkin(SkinRow row)
    {
        // The tint must be bare hex digits: "FF8000" gives 0xFF8000, while a leading "#" or "0x"
        // makes Parse throw.
        var tint = int.Parse(row.Tint, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return ApplyRow(row, new Skin { type = Skin.TYPE.MATERIAL, material = new Material(Color.Hex(tint)) });
    }

    private static Skin CreateToySkin(SkinRow row)
    {
        var recipe = Toys.All[row.Skin];
        // The mesh is cached under its recipe, so building the toy again reuses it instead of
        // drawing it anew.
        var toy = new Template(row.Skin, () => Shape.CreateObject(row.Skin, MeshCache.Get(recipe, () => Shape.Of(recipe))));
        return ApplyRow(
            row,
            new Skin
            {
                type = Skin.TYPE.LEFT_HAND,
                model = toy,
                rotationOffset = toyRotation,
            }
        );
    }

    /// <summary>
    /// Copies the columns that all kinds of skin share into the given skin and returns that same
    /// object. The ID is the row's Skin name, which also finds the outfit or toy, so a renamed row
    /// needs a matching name there.
    /// </summary>
    private static Skin ApplyRow(SkinRow row, Skin skin)
    {
        skin.ID = row.Skin;
        skin.unlockMethod = row.Unlock;
        skin.value = row.Value;
        skin.specialAbility = row.Ability;
        skin.modifierAmount = row.Amount;
        skin.abilityDescription = row.Description;
        return skin;
    }
}
