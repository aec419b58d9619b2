/*
 * Builds a set of costumed looks that share one face and one body setup. Each property calls Dress
 * with a name, the body features and the head wear, then uses a with expression to copy the result
 * and set its colours. The properties are computed, so each read builds a new look and new feature
 * arrays.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>The player's animal in other clothes.</summary>
internal static class Outfitted
{
    private static readonly Color White = Color.Hex(0xFFF1D6);

    public static AnimalLook Seafarer => Dress("Seafarer", [Coats.Belly(), Wear.Jacket(Color.Hex(0x2C4A7C), Palette.Gold), Wear.Scarf(Palette.White)], Wear.CaptainHat) with
    {
        Fur = Color.Hex(0xD9DDE3),
        Skin = Color.Hex(0xA9B2BF),
    };

    public static AnimalLook Pirate => Dress("Pirate", [Coats.Belly(), Wear.Jacket(Color.Hex(0x7A3B3B), Palette.Gold)], Wear.Bandana(Palette.Red), Wear.EyePatch) with
    {
        Fur = Color.Hex(0xB97A4E),
        Skin = Color.Hex(0x8F5A38),
    };

    /// <summary>
    /// Sets Fur alone, so Skin keeps the value AnimalLook gives it; Seafarer, Pirate and Diver
    /// override both.
    /// </summary>
    public static AnimalLook Cook => Dress("Cook", [Coats.Belly(), Wear.Jacket(Palette.White, Palette.Ink), Wear.Scarf(Palette.Red)], Wear.CookHat) with
    {
        Fur = Color.Hex(0xFFC36B),
    };

    public static AnimalLook Diver => Dress("Diver", [Coats.Belly(), Wear.Jacket(Color.Hex(0x2B8FA0), Palette.Yellow)], Wear.Goggles(Palette.Yellow)) with
    {
        Fur = Color.Hex(0x6E7FA8),
        Skin = Palette.Yellow,
    };

    public static AnimalLook King => Dress("King", [Coats.Belly(), Wear.Jacket(Color.Hex(0xC23B52), Palette.Gold), Wear.Scarf(Palette.White)], Wear.Crown) with
    {
        Fur = Color.Hex(0xF2B04A),
    };

    /// <summary>
    /// Head wear is spread in after the shared face features, so a costume can pass several items,
    /// as Pirate does.
    /// </summary>
    private static AnimalLook Dress(string name, Feature[] body, params Feature[] head) => new(name)
    {
        Detail = 6,
        Neck = 0.04f,
        OnBody = body,
        OnHead = [Faces.Mask(White, 36, 20, -16), Faces.Eyes(), Faces.Cheeks(), Faces.Nose, Ears.Round(), .. head],
    };
}
