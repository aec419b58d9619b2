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

    /// <summary>The 24 helpers, in the order of <see cref="CharacterManager.Characters"/> from walrus to peacock.</summary>
    public static IReadOnlyList<AnimalLook> Helpers { get; } =
    [
        SeaAnimals.Walrus,
        Birds.Pelican,
        LandAnimals.Hog,
        SeaAnimals.Crocodile,
        SeaAnimals.SeaOtter,
        SeaAnimals.Seal,
        LandAnimals.Pig,
        SeaAnimals.Manatee,
        Birds.Ostrich,
        Birds.Rooster,
        Birds.Penguin,
        LandAnimals.Buffalo,
        LandAnimals.Elephant,
        Birds.Dove,
        LandAnimals.Hippo,
        LandAnimals.Sheep,
        Birds.Flamingo,
        LandAnimals.Gorilla,
        Birds.Crow,
        LandAnimals.Wolf,
        SeaAnimals.SnappingTurtle,
        Birds.Eagle,
        Birds.Hornbill,
        Birds.Peacock,
    ];

    public static IEnumerable<AnimalLook> All => [.. Outfits, .. Helpers, Shark];
}
