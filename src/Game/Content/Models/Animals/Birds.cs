/*
 * Describes the helper birds as variations of a common base. Bird supplies the proportions, the
 * belly coat and the clawed feet, and a property replaces what differs by "with". Such a
 * replacement swaps a whole list and doesn't add to it, so a bird that sets BodyFeatures loses the
 * belly coat unless it lists Coats.Belly again. The base has no HeadFeatures, so eyes and beak
 * must come from the bird itself. The properties build a new look on each read; AnimalCatalog
 * reads them once and keeps the results.
 */
namespace Driftrow.Content.Models.Animals;

internal static class Birds
{
    /// <summary>
    /// The shared beak colour is also the base's Skin, so changing it recolours the feet of birds
    /// that don't set a Skin of their own.
    /// </summary>
    private static readonly Color beak = Color.Hex(0xFFB03A);

    public static AnimalLook Pelican =>
        Bird("Pelican", Color.Hex(0xFDFBF4), Palette.White) with
        {
            HeadFeatures =
            [
                Faces.Eyes(32, 16),
                Beaks.Pouch(Color.Hex(0xFFC14A), Color.Hex(0xFF9A4A)),
                Ears.Tuft(Color.Hex(0xF4E4B8), 0.8f),
            ],
            Hand = Limbs.Wing(Color.Hex(0x4A4F5C)),
            Tail = Tails.Feathers(Palette.White, Color.Hex(0x4A4F5C)),
        };

    /// <summary>
    /// NeckLength only moves the head up; the visible neck is drawn by Coats.LongNeck, and without
    /// it the head would float. The neck's colour has to equal HeadFur for the two to look joined.
    /// The head's joint ends up at 0.52 * 1.4 + 0.72 = 1.45 above the body's origin, which the legs
    /// lift by another 0.47.
    /// </summary>
    public static AnimalLook Ostrich =>
        Bird("Ostrich", Color.Hex(0x4A4550), Color.Hex(0x5F5966)) with
        {
            Skin = Color.Hex(0xF2B79A),
            HeadFur = Color.Hex(0xF2B79A),
            BodySize = new Vector3(0.62f, 0.52f, 0.6f),
            HeadSize = new Vector3(0.29f, 0.26f, 0.3f),
            NeckLength = 0.72f,
            LegLength = 0.42f,
            BodyFeatures = [Coats.LongNeck(Color.Hex(0xF2B79A), 0.11f), Coats.Wool(Color.Hex(0x57515E))],
            HeadFeatures = [Faces.Eyes(apart: 34, pitch: 14, size: 0.95f), Beaks.Short(beak, 1.1f), Ears.Tuft(Color.Hex(0x4A4550), 0.8f)],
            Hand = Limbs.Wing(Palette.White),
            Tail = Tails.Feathers(Palette.White, Palette.White, 0.4f, 45),
        };

    public static AnimalLook Rooster =>
        Bird("Rooster", Color.Hex(0xFBE9C6), Palette.White) with
        {
            HeadFeatures = [Faces.Eyes(), Beaks.Short(beak), Ears.Comb(Color.Hex(0xEE4B45))],
            Hand = Limbs.Wing(Color.Hex(0xD9783E)),
            Tail = Tails.Plumes(Color.Hex(0x2F9C7E), Color.Hex(0xE0603C), Color.Hex(0x2B6FA8), Color.Hex(0xF0A13C)),
        };

    /// <summary>
    /// Swaps the base's claws for ordinary feet and the wing for a flipper. The belly is listed
    /// again because the scarf replaces the base's list.
    /// </summary>
    public static AnimalLook Penguin =>
        Bird("Penguin", Color.Hex(0x3E5275), Palette.White) with
        {
            BodySize = new Vector3(0.58f, 0.7f, 0.55f),
            BodyFeatures = [Coats.Belly(54, 58), Clothing.Scarf(Palette.Red)],
            HeadFeatures =
            [
                Faces.Mask(Palette.White, width: 52, height: 40, pitch: -12),
                Faces.Eyes(),
                Faces.Cheeks(apart: 41, lift: -0.015f),
                Beaks.Short(beak, 0.9f),
            ],
            Hand = Limbs.Flipper,
            Foot = Limbs.Foot,
            Tail = Tails.Feathers(Color.Hex(0x3E5275), Color.Hex(0x34486A), 0.2f, -10),
        };

    /// <summary>
    /// The scarf takes the place of the belly coat here, as the list doesn't repeat it. Sprig comes
    /// with the beak and is placed to match it.
    /// </summary>
    public static AnimalLook Dove =>
        Bird("Dove", Color.Hex(0xF3F6FB), Palette.White) with
        {
            Skin = Color.Hex(0xFF9C9C),
            BodySize = new Vector3(0.56f, 0.58f, 0.62f),
            HeadSize = new Vector3(0.4f, 0.38f, 0.4f),
            BodyFeatures = [Clothing.Scarf(Color.Hex(0xB9A6EA))],
            HeadFeatures = [Faces.Eyes(28, 8), Faces.Cheeks(50), Beaks.Short(Color.Hex(0xFF9C8A), 0.75f), Sprig],
            Hand = Limbs.Wing(Color.Hex(0xB8C6DE)),
            Tail = Tails.Feathers(Palette.White, Color.Hex(0xB8C6DE), 0.6f, 12),
        };

    /// <summary>
    /// With a leg length of 0.6 and a neck of 0.74 this bird stands on stilts: the head's joint is
    /// about 2.03 above the ground, from 0.65 + 0.46 * 1.4 + 0.74. As with the ostrich,
    /// Coats.LongNeck has to fill the gap.
    /// </summary>
    public static AnimalLook Flamingo =>
        Bird("Flamingo", Color.Hex(0xFF8FB0), Color.Hex(0xFFB7CB)) with
        {
            Skin = Color.Hex(0xFF7C98),
            BodySize = new Vector3(0.5f, 0.46f, 0.56f),
            HeadSize = new Vector3(0.28f, 0.26f, 0.28f),
            NeckLength = 0.74f,
            LegLength = 0.6f,
            BodyFeatures = [Coats.LongNeck(Color.Hex(0xFF9DBA), 0.1f)],
            HeadFeatures = [Faces.Eyes(apart: 34, pitch: 14, size: 0.85f), Beaks.Bent(Palette.Cream)],
            Hand = Limbs.Wing(Color.Hex(0xF0577F)),
            Tail = Tails.Feathers(Color.Hex(0xFF8FB0), Color.Hex(0xF0577F), 0.3f),
        };

    /// <summary>
    /// The dark eyes would vanish against the dark feathers, so WhiteEyes puts a light patch behind
    /// them. The eyes' 24 and 9 must stay close to the 24 and 8 used there, or the two drift apart.
    /// </summary>
    public static AnimalLook Crow =>
        Bird("Crow", Color.Hex(0x45455E), Color.Hex(0x5A5A78)) with
        {
            Skin = Color.Hex(0x8A8795),
            BodySize = new Vector3(0.55f, 0.62f, 0.56f),
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Yellow)],
            HeadFeatures =
            [
                WhiteEyes,
                Faces.Eyes(apart: 24, pitch: 9, size: 0.85f),
                Beaks.Short(Color.Hex(0x9C98A8), 1.45f),
                Ears.Tuft(Color.Hex(0x45455E), 1.1f),
            ],
            Hand = Limbs.Wing(Color.Hex(0x34344A)),
            Tail = Tails.Feathers(Color.Hex(0x45455E), Color.Hex(0x34344A), 0.5f, 8),
        };

    /// <summary>
    /// Only the head is white, through HeadFur, and Ruff hides the hard edge where it meets the
    /// brown body. Frown sits at the same 25 degrees to the side as the eyes, 12 degrees above
    /// them.
    /// </summary>
    public static AnimalLook Eagle =>
        Bird("Eagle", Color.Hex(0x7C5138), Color.Hex(0x956648)) with
        {
            HeadFur = Palette.White,
            BodyFeatures = [Coats.Belly(), Ruff],
            HeadFeatures = [Faces.Eyes(apart: 25, pitch: 8, size: 0.95f), Frown, Beaks.Hooked(beak, Color.Hex(0xF09A2C), 1.05f)],
            Hand = Limbs.Wing(Color.Hex(0x5C3A28)),
            Tail = Tails.Feathers(Palette.White, Palette.Cream, 0.42f, 10),
        };

    /// <summary>
    /// Keeps the proportions and the belly of the base, since the large beak with its casque sets
    /// the bird apart. The yellow mask lies under the eyes and has to be wide enough for their 30
    /// degrees to each side.
    /// </summary>
    public static AnimalLook Hornbill =>
        Bird("Hornbill", Color.Hex(0x3C4458), Palette.White) with
        {
            HeadFeatures =
            [
                Faces.Mask(Color.Hex(0xFFE08A), width: 50, height: 36, pitch: 0),
                Faces.Eyes(30, 12),
                Beaks.Casqued(Color.Hex(0xFFB13C), Color.Hex(0xF2694F)),
                Ears.Tuft(Color.Hex(0x3C4458)),
            ],
            Hand = Limbs.Wing(Palette.White),
            Tail = Tails.Feathers(Color.Hex(0x3C4458), Palette.White, 0.5f, 10),
        };

    /// <summary>
    /// The short neck of 0.1 is small enough to do without Coats.LongNeck. Body and head are
    /// smaller than the base's, which leaves the fan of the tail as the dominant shape.
    /// </summary>
    public static AnimalLook Peacock =>
        Bird("Peacock", Color.Hex(0x2F7FD0), Color.Hex(0x49A6E0)) with
        {
            BodySize = new Vector3(0.5f, 0.6f, 0.5f),
            HeadSize = new Vector3(0.38f, 0.36f, 0.38f),
            NeckLength = 0.1f,
            HeadFeatures =
            [
                Faces.Mask(Palette.White, width: 46, height: 20, pitch: 6),
                Faces.Eyes(),
                Beaks.Short(Color.Hex(0xE8D9B0), 0.85f),
                Ears.Crest(Color.Hex(0x2F7FD0), Color.Hex(0x35C2A8)),
            ],
            Hand = Limbs.Wing(Color.Hex(0xE0A05C)),
            Tail = Tails.PeacockFan(Color.Hex(0x2FA77C), Color.Hex(0xFFCB4A), Color.Hex(0x2A5FC0)),
        };

    /// <summary>
    /// A twig with leaves held across the beak. It hangs from a point 0.16 in front of the face,
    /// close to the pitch of -6 that Beaks.Short uses, so a change to the beak's size or position
    /// has to be followed here.
    /// </summary>
    private static Feature Sprig =>
        (mesh, animal) =>
        {
            var tip = animal.Head.PointAt(yaw: 0, pitch: -8, lift: 0.16f);
            mesh.Tube([tip - new Vector3(0.16f, 0, 0), tip + new Vector3(0.2f, 0.03f, 0)], _ => 0.012f, Palette.LeafDark, 3);
            // Spreads the leaves along the stem at x = -0.12, -0.02, 0.08 and 0.18, within its
            // ends at -0.16 and 0.2. Even ones sit above the stem, odd ones below.
            for (var i = 0; i < 4; i++)
                mesh.Ball(
                    tip + new Vector3(-0.12f + (i * 0.1f), i % 2 == 0 ? 0.045f : -0.035f, 0),
                    new Vector3(0.055f, 0.03f, 0.02f),
                    Palette.Leaf,
                    1
                );
        };

    /// <summary>White feathers where the head joins the body.</summary>
    private static Feature Ruff =>
        (mesh, animal) => mesh.Ball(animal.Shoulders + new Vector3(0, -0.06f, 0.02f), new Vector3(0.5f, 0.2f, 0.48f), Palette.White, 4);

    /// <summary>
    /// Flat white discs, sunk by 0.03 into the head so that they stay behind the pupils that
    /// Faces.Eyes draws.
    /// </summary>
    private static Feature WhiteEyes =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                using (animal.Head.AtSurface(mesh, side * 24, 8, -0.03f))
                    mesh.Ball(Vector3.Zero, new Vector3(0.11f, 0.13f, 0.045f), Palette.White, 3);
            }
        };

    /// <summary>
    /// Light brows that give a stern look. Multiplying the roll of 18 by side tilts them in
    /// opposite directions, so the pair is symmetrical.
    /// </summary>
    private static Feature Frown =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                using (animal.Head.AtSurface(mesh, side * 25, 20, 0.01f))
                using (mesh.At(Vector3.Zero, new Vector3(0, 0, side * 18)))
                    mesh.Ball(Vector3.Zero, new Vector3(0.12f, 0.03f, 0.05f), Color.Hex(0xE8DDCB), 2);
            }
        };

    /// <summary>
    /// The name becomes the look's Name, which keys the mesh cache in AnimalModel, so it has to be
    /// unique among all animals and not just the birds. HeadFur stays unset, which gives the head
    /// the colour of the feathers.
    /// </summary>
    private static AnimalLook Bird(string name, Color feathers, Color belly) =>
        new(name)
        {
            Fur = feathers,
            Belly = belly,
            Skin = beak,
            BodySize = new Vector3(0.6f, 0.64f, 0.58f),
            HeadSize = new Vector3(0.46f, 0.42f, 0.44f),
            LegLength = 0.08f,
            BodyFeatures = [Coats.Belly()],
            Foot = Limbs.Claw,
        };
}
