/*
 * Produces the player's costumes as AnimalLook values. Each property hands Dress a name, the body
 * features in order and any head wear, and Dress joins these to a face shared by all the costumes.
 * A with expression then copies that look to set Fur and sometimes Skin. Nothing is cached: each
 * read runs Dress again.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>The player's alternative outfits.</summary>
internal static class PlayerOutfits
{
    /// <summary>The size of a scarf that lies over a jacket.</summary>
    private const float SizeOverJacket = 0.83f;

    /// <summary>
    /// Colours the face mask in Dress; the clothes use Palette.White, which is set separately.
    /// </summary>
    private static readonly Color white = Color.Hex(0xFFF1D6);

    public static AnimalLook Seafarer =>
        Dress(
            "Seafarer",
            [Coats.Belly(), Clothing.Jacket(Color.Hex(0x2C4A7C), Palette.Gold), Clothing.Scarf(Palette.White, SizeOverJacket)],
            Clothing.CaptainHat
        ) with
        {
            Fur = Color.Hex(0xD9DDE3),
            Skin = Color.Hex(0xA9B2BF),
        };

    /// <summary>
    /// Has no scarf, so SizeOverJacket is not needed here, and it passes two head items through the
    /// params array.
    /// </summary>
    public static AnimalLook Pirate =>
        Dress(
            "Pirate",
            [Coats.Belly(), Clothing.Jacket(Color.Hex(0x7A3B3B), Palette.Gold)],
            Clothing.Bandana(Palette.Red),
            Clothing.EyePatch
        ) with
        {
            Fur = Color.Hex(0xB97A4E),
            Skin = Color.Hex(0x8F5A38),
        };

    public static AnimalLook Cook =>
        Dress(
            "Cook",
            [Coats.Belly(), Clothing.Jacket(Palette.White, Palette.Ink), Clothing.Scarf(Palette.Red, SizeOverJacket)],
            Clothing.CookHat
        ) with
        {
            Fur = Color.Hex(0xFFC36B),
        };

    public static AnimalLook Diver =>
        Dress("Diver", [Coats.Belly(), Clothing.Jacket(Color.Hex(0x2B8FA0), Palette.Yellow)], Clothing.Goggles(Palette.Yellow)) with
        {
            Fur = Color.Hex(0x6E7FA8),
            Skin = Palette.Yellow,
        };

    public static AnimalLook King =>
        Dress(
            "King",
            [Coats.Belly(), Clothing.Jacket(Color.Hex(0xC23B52), Palette.Gold), Clothing.Scarf(Palette.White, SizeOverJacket)],
            Clothing.Crown
        ) with
        {
            Fur = Color.Hex(0xF2B04A),
        };

    /// <summary>
    /// Changes here reach every costume. The head array may be empty, which leaves just the shared
    /// face, since spreading an empty array adds nothing.
    /// </summary>
    private static AnimalLook Dress(string name, Feature[] body, params Feature[] head) =>
        new(name)
        {
            Detail = 6,
            NeckLength = 0.04f,
            BodyFeatures = body,
            HeadFeatures =
            [
                Faces.Mask(white, width: 36, height: 20, pitch: -16),
                Faces.Eyes(),
                Faces.Cheeks(),
                Faces.Nose,
                Ears.Round(),
                .. head,
            ],
        };
}
