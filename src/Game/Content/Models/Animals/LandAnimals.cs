/*
 * Describes each land animal as data: colours, body proportions and lists of Feature closures from
 * Coats, Clothing, Faces, Ears and others. Each property builds a new AnimalLook every time it is
 * read, and no drawing happens here. Features that measure from the body or shoulders go in
 * BodyFeatures, and those that measure from the head go in HeadFeatures. A value that an animal
 * doesn't set is left to AnimalLook. Angles and sizes within one head are tuned to each other, so
 * check its neighbours when you change one.
 */
namespace Driftrow.Content.Models.Animals;

internal static class LandAnimals
{
    /// <summary>
    /// The negative tusk length makes the tusks point up. They stand 0.19 from the middle, about
    /// the snout's front radius of 0.165 × 1.15, so they rise at its edges. The snout repeats the
    /// Skin colour as its own value, so change both together.
    /// </summary>
    public static AnimalLook Hog =>
        new("Hog")
        {
            Fur = Color.Hex(0x8B6250),
            Belly = Color.Hex(0xB98A6E),
            Skin = Color.Hex(0xE2A08C),
            BodySize = new Vector3(0.64f, 0.64f, 0.62f),
            BodyFeatures = [Coats.Belly(), Coats.Bristles(Color.Hex(0x4E342C)), Clothing.Scarf(Palette.LeafDark)],
            HeadFeatures =
            [
                Faces.Eyes(apart: 28, pitch: 12, size: 0.85f),
                Faces.Snout(Color.Hex(0xE2A08C), 1.15f),
                Ears.Tusks(length: -0.2f, apart: 0.19f, thickness: 0.035f),
                Ears.Pointed(0.26f, 35),
                Ears.Tuft(Color.Hex(0x4E342C), 1.2f),
            ],
            Foot = Limbs.Hoof,
            Tail = Tails.Tufted(Color.Hex(0x4E342C)),
        };

    /// <summary>
    /// The negative droop lifts the leaf ears 25 degrees above the horizontal. The cheeks sit at 52
    /// degrees, outside the default 44, further from the wide snout.
    /// </summary>
    public static AnimalLook Pig =>
        new("Pig")
        {
            Fur = Color.Hex(0xFFB0B8),
            Belly = Color.Hex(0xFFD3D4),
            Skin = Color.Hex(0xF28A9A),
            BodySize = new Vector3(0.68f, 0.66f, 0.64f),
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Blue)],
            HeadFeatures =
            [
                Faces.Eyes(26, 14),
                Faces.Snout(Color.Hex(0xF58FA0), 1.15f),
                Faces.Cheeks(52),
                Ears.Leaf(length: 0.3f, droop: -25, width: 0.13f),
            ],
            Foot = Limbs.Hoof,
            Tail = Tails.Curly,
        };

    /// <summary>
    /// Mane, curls and horns frame the head: the horns root at pitch 46, just above the ears at 34.
    /// Mane circles the shoulders, so it is a body feature, while Curls from the same class belongs
    /// to the head.
    /// </summary>
    public static AnimalLook Buffalo =>
        new("Buffalo")
        {
            Fur = Color.Hex(0x7A4E3A),
            Belly = Color.Hex(0x9A6A50),
            Skin = Color.Hex(0xD9A48C),
            BodySize = new Vector3(0.7f, 0.68f, 0.66f),
            BodyFeatures = [Coats.Mane(Color.Hex(0x54342A)), Coats.Belly()],
            HeadFeatures =
            [
                Faces.Eyes(apart: 31, pitch: 8, size: 0.85f),
                Faces.BigMuzzle(Color.Hex(0xD9A48C), new Vector3(0.24f, 0.17f, 0.16f)),
                Ears.Horns(Palette.Cream),
                Ears.Leaf(length: 0.24f, droop: 30, width: 0.08f),
                Coats.Curls(Color.Hex(0x54342A), 0.16f),
            ],
            Foot = Limbs.Hoof,
            Tail = Tails.Tufted(Color.Hex(0x3F2820)),
        };

    /// <summary>
    /// The positive tusk length points them down, unlike the hog's. At 0.17 from the middle they
    /// stand on either side of the trunk.
    /// </summary>
    public static AnimalLook Elephant =>
        new("Elephant")
        {
            Fur = Color.Hex(0x9FB2D0),
            Belly = Color.Hex(0xC3D0E4),
            Skin = Color.Hex(0xF0B2B8),
            BodySize = new Vector3(0.72f, 0.7f, 0.66f),
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Yellow)],
            HeadFeatures =
            [
                Faces.Eyes(apart: 29, pitch: 12, size: 0.9f),
                Beaks.Trunk,
                Ears.Elephant,
                Ears.Tusks(length: 0.2f, apart: 0.17f, thickness: 0.04f),
            ],
            Foot = Limbs.Stump,
            Tail = Tails.Tufted(Color.Hex(0x6C7E9C)),
        };

    /// <summary>
    /// The muzzle's half width of 0.4 nearly fills the head's 0.47. Eyes at pitch 24 are about 0.17
    /// above the head's centre, clear of the muzzle's top at roughly 0.1. Teeth is placed to suit
    /// this muzzle, so resize them together.
    /// </summary>
    public static AnimalLook Hippo =>
        new("Hippo")
        {
            Fur = Color.Hex(0xA68BB8),
            Belly = Color.Hex(0xD6BEDC),
            Skin = Color.Hex(0xE9A5B8),
            BodySize = new Vector3(0.76f, 0.68f, 0.68f),
            HeadSize = new Vector3(0.47f, 0.42f, 0.44f),
            BodyFeatures = [Coats.Belly()],
            HeadFeatures =
            [
                Faces.Eyes(apart: 28, pitch: 24, size: 0.85f),
                Faces.BigMuzzle(Color.Hex(0xBFA4CC), new Vector3(0.4f, 0.25f, 0.26f)),
                Teeth,
                Ears.Round(size: 0.6f, apart: 50, pitch: 55),
            ],
            Foot = Limbs.Stump,
            Tail = Tails.Tufted(Color.Hex(0x7E6492)),
        };

    /// <summary>
    /// Fur is the dark colour that the ears take; the cream look comes from Wool on the body and
    /// Curls on the head, which are given the same colour.
    /// </summary>
    public static AnimalLook Sheep =>
        new("Sheep")
        {
            Fur = Color.Hex(0x5B4A52),
            Belly = Palette.Cream,
            Skin = Color.Hex(0xE7A6A6),
            BodySize = new Vector3(0.58f, 0.6f, 0.56f),
            HeadSize = new Vector3(0.42f, 0.42f, 0.42f),
            NeckLength = 0.06f,
            BodyFeatures = [Coats.Wool(Palette.Cream)],
            HeadFeatures =
            [
                Faces.Eyes(25, 4),
                Faces.Muzzle(Color.Hex(0x74616A), Palette.Pink, 0.9f),
                Ears.Leaf(length: 0.32f, droop: 22, width: 0.1f),
                Coats.Curls(Palette.Cream),
            ],
            Foot = Limbs.Hoof,
            Tail = Tails.Puff,
        };

    /// <summary>
    /// An apart of 0 puts the ears at yaw 90, and pitch 6 keeps them low on the sides, below the
    /// bandana. The eyes at 19 degrees lie well inside the mask, which reaches 50 each way.
    /// </summary>
    public static AnimalLook Gorilla =>
        new("Gorilla")
        {
            Fur = Color.Hex(0x4C5160),
            Belly = Color.Hex(0x8A8F9E),
            Skin = Color.Hex(0x8E8791),
            BodySize = new Vector3(0.72f, 0.7f, 0.6f),
            BodyFeatures = [Coats.Belly(44, 36)],
            HeadFeatures =
            [
                Faces.Mask(Color.Hex(0xA39BA4), width: 50, height: 35, pitch: -7),
                Faces.Eyes(apart: 19, pitch: 6, size: 0.9f),
                Faces.Muzzle(Color.Hex(0xB5ADB5), Palette.Ink, 1.3f),
                Ears.Round(size: 0.62f, apart: 0, pitch: 6),
                Clothing.Bandana(Palette.Red),
            ],
            Hand = Limbs.Arm(1.15f),
            Tail = Tails.None,
        };

    /// <summary>
    /// The mask covers pitch -50 to 10, so the eyes at pitch 10 sit on its upper edge. Mask, belly
    /// and the colour given to the tail are the same pale value.
    /// </summary>
    public static AnimalLook Wolf =>
        new("Wolf")
        {
            Fur = Color.Hex(0x7F8FA6),
            Belly = Color.Hex(0xEDF1F5),
            Skin = Color.Hex(0x5C6A80),
            BodySize = new Vector3(0.56f, 0.68f, 0.54f),
            BodyFeatures = [Coats.Belly(40), Clothing.Scarf(Palette.Red)],
            HeadFeatures =
            [
                Faces.Mask(Color.Hex(0xEDF1F5), width: 56, height: 30, pitch: -20),
                Faces.Eyes(24, 10),
                Faces.Muzzle(Palette.White, Palette.Ink, 1.3f),
                Ears.Pointed(0.4f, 12),
            ],
            Tail = Tails.Bushy(Color.Hex(0xEDF1F5)),
        };

    /// <summary>
    /// Depends on a big muzzle: a lift of 0.2 holds the teeth well off the head's own surface, so
    /// without one they would hang in the air.
    /// </summary>
    private static Feature Teeth =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // On the hippo's head the teeth come to about 0.43 below and 0.46 in front of the
                // head's centre, at the muzzle's lower front edge. The X offset is added after
                // PointAt, so the teeth stay level with each other.
                mesh.Box(
                    animal.Head.PointAt(yaw: 0, pitch: -46, lift: 0.2f) + new Vector3(side * 0.16f, 0.02f, 0.02f),
                    new Vector3(0.08f, 0.1f, 0.05f),
                    Palette.White,
                    0.015f
                );
            }
        };
}
