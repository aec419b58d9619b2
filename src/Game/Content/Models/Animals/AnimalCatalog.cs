namespace Driftrow.Content.Models.Animals;

/// <summary>All animals of the game.</summary>
public static class AnimalCatalog
{
    /// <summary>The round sailor that the player walks with.</summary>
    public static AnimalLook Sailor { get; } = new("Sailor")
    {
        Detail = 6,
        Neck = 0.04f,
        OnBody = [Coats.Belly(), Wear.Scarf(Palette.Aqua)],
        OnHead = [Faces.Mask(Palette.White, 36, 20, -16), Faces.Eyes(), Faces.Cheeks(), Faces.Nose, Ears.Round(), Wear.StrawHat(Palette.Red)],
    };

    /// <summary>The 24 helpers, in the order of their kinds from walrus to peacock.</summary>
    public static IReadOnlyList<AnimalLook> Helpers { get; } =
    [
        SeaAnimals.Walrus, Birds.Pelican, LandAnimals.Hog, SeaAnimals.Crocodile, SeaAnimals.SeaOtter, SeaAnimals.Seal,
        LandAnimals.Pig, SeaAnimals.Manatee, Birds.Ostrich, Birds.Rooster, Birds.Penguin, LandAnimals.Buffalo,
        LandAnimals.Elephant, Birds.Dove, LandAnimals.Hippo, LandAnimals.Sheep, Birds.Flamingo, LandAnimals.Gorilla,
        Birds.Crow, LandAnimals.Wolf, SeaAnimals.SnappingTurtle, Birds.Eagle, Birds.Hornbill, Birds.Peacock,
    ];
}
