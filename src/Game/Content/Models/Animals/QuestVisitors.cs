/*
 * Derives the quest characters from existing animals and holds them in a dictionary that is built
 * once, when the type is initialised. Of copies an animal, replaces its name, fur and detail, and
 * appends the clothes to the features it already has; belly, skin, limbs and tail carry over. A
 * null body item, as for Chef, leaves the body features as they were. Two visitors with the same
 * name would make ToDictionary throw.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>The looks of the characters that offer quests.</summary>
public static class QuestVisitors
{
    /// <summary>
    /// Must stay above All: static initialisers run in textual order, and All reads this colour
    /// while it is being built.
    /// </summary>
    private static readonly Color navy = Color.Hex(0x2C4A7C);

    /// <summary>All visitors, keyed by the name used in quests.csv.</summary>
    public static IReadOnlyDictionary<string, AnimalLook> All { get; } =
        new[]
        {
            Of("Postman", Birds.Penguin, Color.Hex(0x5B7FB5), Clothing.Scarf(Palette.Yellow), Clothing.Cap(Palette.Yellow, Palette.Blue)),
            Of("Granny", LandAnimals.Sheep, Color.Hex(0x8C6E74), Clothing.Scarf(Palette.Purple), Clothing.StrawHat(Palette.Purple)),
            Of("Coach", Birds.Rooster, Color.Hex(0xFFE9D6), Clothing.Scarf(Palette.Aqua), Headband),
            Of("Admiral", SeaAnimals.Walrus, Color.Hex(0x8E97A8), Clothing.Jacket(navy, Palette.Gold), Clothing.CaptainHat),
            Of("Chef", Birds.Flamingo, Color.Hex(0xFF9F86), null, Clothing.CookHat),
            Of("Duke", LandAnimals.Hippo, Color.Hex(0x8FA6C9), Clothing.Scarf(Palette.White), Clothing.Crown),
            Of("Professor", Birds.Crow, Color.Hex(0x6B5B8A), Clothing.Scarf(Palette.Coral), Clothing.Goggles(Palette.Gold)),
        }.ToDictionary(static look => look.Name);

    private static Feature Headband =>
        (mesh, animal) =>
        {
            // At half the head's height an ellipsoid is sqrt(1 - 0.25) = 0.866 of its full width,
            // so a ring at 0.88 lies just outside the surface.
            var head = animal.Head;
            mesh.Ring(
                head.Center + new Vector3(0, head.Radii.Y * 0.5f, 0),
                head.Radii.X * 0.88f,
                thickness: 0.05f,
                static _ => Palette.Red,
                parts: 16,
                sides: 5
            );
        };

    /// <summary>Recolours and dresses an animal, so that it is not mistaken for a helper.</summary>
    private static AnimalLook Of(string name, AnimalLook animal, Color fur, Feature? onBody, Feature onHead) =>
        animal with
        {
            Name = name,
            Fur = fur,
            Detail = 5,
            BodyFeatures = onBody == null ? animal.BodyFeatures : [.. animal.BodyFeatures, onBody],
            HeadFeatures = [.. animal.HeadFeatures, onHead],
        };
}
