/*
 * Gathers the looks of the player, the helpers and the shark, and maps a character to its look.
 * Outfits and Helpers are filled once, when the class is initialised, and their entries are reused
 * from then on. Static initialisers run from top to bottom, so Sailor has to stay above Outfits,
 * which would otherwise hold null as its first entry. A new helper needs an entry in Helpers, or
 * Of throws a KeyNotFoundException for it.
 */
using static CharacterManager;
using static CharacterManager.Characters;

namespace Driftrow.Content.Models.Animals;

/// <summary>All animals of the game.</summary>
public static class AnimalCatalog
{
    /// <summary>The player's default look.</summary>
    public static AnimalLook Sailor { get; } =
        new("Sailor")
        {
            Detail = 6,
            NeckLength = 0.04f,
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Aqua)],
            HeadFeatures =
            [
                Faces.Mask(Palette.White, width: 36, height: 20, pitch: -16),
                Faces.Eyes(),
                Faces.Cheeks(),
                Faces.Nose,
                Ears.Round(),
                Clothing.StrawHat(Palette.Red),
            ],
        };

    /// <summary>The player's outfits. Their names are the skin ids.</summary>
    public static IReadOnlyList<AnimalLook> Outfits { get; } =
    [Sailor, PlayerOutfits.Seafarer, PlayerOutfits.Pirate, PlayerOutfits.Cook, PlayerOutfits.Diver, PlayerOutfits.King];

    /// <summary>The shark that attacks the raft.</summary>
    public static AnimalLook Shark => SeaAnimals.Shark;

    /// <summary>The helper animals.</summary>
    public static IReadOnlyDictionary<Characters, AnimalLook> Helpers { get; } =
        new Dictionary<Characters, AnimalLook>
        {
            [WALRUS] = SeaAnimals.Walrus,
            [PELICAN] = Birds.Pelican,
            [HOG] = LandAnimals.Hog,
            [CROCODILE] = SeaAnimals.Crocodile,
            [SEA_OTTER] = SeaAnimals.SeaOtter,
            [SEAL] = SeaAnimals.Seal,
            [PIG] = LandAnimals.Pig,
            [MANATEE] = SeaAnimals.Manatee,
            [OSTRICH] = Birds.Ostrich,
            [ROOSTER] = Birds.Rooster,
            [PENGUIN] = Birds.Penguin,
            [BUFFALO] = LandAnimals.Buffalo,
            [ELEPHANT] = LandAnimals.Elephant,
            [DOVE] = Birds.Dove,
            [HIPPO] = LandAnimals.Hippo,
            [SHEEP] = LandAnimals.Sheep,
            [FLAMINGO] = Birds.Flamingo,
            [GORILLA] = LandAnimals.Gorilla,
            [CROW] = Birds.Crow,
            [WOLF] = LandAnimals.Wolf,
            [SNAPPING_TURTLE] = SeaAnimals.SnappingTurtle,
            [EAGLE] = Birds.Eagle,
            [HORNBILL] = Birds.Hornbill,
            [PEACOCK] = Birds.Peacock,
        };

    /// <summary>
    /// Joins the 6 outfits, the 24 helpers and the shark into a new list of 31 looks on each read,
    /// so a caller that needs it repeatedly should keep the result. The player's default look comes
    /// in through Outfits and must not be added again.
    /// </summary>
    public static IEnumerable<AnimalLook> All => [.. Outfits, .. Helpers.Values, Shark];

    /// <summary>The default look of the player or a helper.</summary>
    public static AnimalLook Of(Characters character) => character == PLAYER ? Sailor : Helpers[character];
}
