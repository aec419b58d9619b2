/*
 * Describes the sea animals as data: each property returns a new AnimalLook with colours, sizes,
 * limbs, a tail and lists of features for body and head. A feature is a delegate that adds shapes
 * to a mesh when it is called with that mesh and the animal, so it can read the final sizes and
 * colours, even after a with expression has changed them. Parts that only one animal here needs
 * are private features at the end of the class.
 */
namespace Driftrow.Content.Models.Animals;

internal static class SeaAnimals
{
    /// <summary>
    /// QuestVisitors builds its Admiral from this look, so changes to sizes, features, limbs or
    /// tail show up there too; name, fur and detail are replaced.
    /// </summary>
    public static AnimalLook Walrus =>
        new("Walrus")
        {
            Fur = Color.Hex(0xA9775A),
            Belly = Color.Hex(0xD9A987),
            Skin = Color.Hex(0x8C5F48),
            BodySize = new Vector3(0.72f, 0.7f, 0.66f),
            HeadSize = new Vector3(0.5f, 0.44f, 0.46f),
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Red)],
            HeadFeatures =
            [
                Faces.Eyes(apart: 27, pitch: 14, size: 0.85f),
                Faces.WhiskerPads(Color.Hex(0xE8C3A4), 1.45f),
                Ears.Tusks(length: 0.4f, apart: 0.11f, thickness: 0.055f, lift: 0.17f),
                Clothing.SailorCap(Palette.Blue),
            ],
            Hand = Limbs.Flipper,
            Foot = Limbs.Fin,
            Tail = Tails.Fluke,
        };

    /// <summary>
    /// Faces.Eyes is left out because RaisedEyes draws its own whites and pupils. The colour of
    /// Belly is repeated as a literal for the jaws, so change both to keep them matched.
    /// </summary>
    public static AnimalLook Crocodile =>
        new("Crocodile")
        {
            Fur = Color.Hex(0x5DB84E),
            Belly = Color.Hex(0xE6EFA0),
            Skin = Color.Hex(0x4A9E48),
            BodySize = new Vector3(0.58f, 0.68f, 0.56f),
            HeadSize = new Vector3(0.42f, 0.34f, 0.42f),
            BodyFeatures = [Coats.Belly(), Coats.Ridges(Color.Hex(0x3C8A46)), Clothing.Scarf(Palette.Yellow)],
            HeadFeatures = [Beaks.Jaws(Color.Hex(0xE6EFA0)), RaisedEyes],
            Foot = Limbs.Stump,
            Tail = Tails.Long(1.15f, 0.24f),
        };

    /// <summary>
    /// HeadSize, Hand and Foot are not set, so they keep the values AnimalLook supplies.
    /// </summary>
    public static AnimalLook SeaOtter =>
        new("Sea Otter")
        {
            Fur = Color.Hex(0x8A5B3F),
            Belly = Color.Hex(0xC99A72),
            Skin = Color.Hex(0x6B4430),
            BodySize = new Vector3(0.56f, 0.7f, 0.52f),
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Aqua)],
            HeadFeatures =
            [
                Faces.Mask(Color.Hex(0xF2DCC0), width: 58, height: 50, pitch: 0),
                Faces.Eyes(),
                Faces.WhiskerPads(Palette.White, 0.85f),
                Faces.Whiskers(Palette.Ink),
                Ears.Round(0.62f),
            ],
            Tail = Tails.Long(0.8f, 0.16f),
        };

    /// <summary>
    /// The whisker pads repeat the Belly colour as a literal; a new belly colour has to be entered
    /// in both places to keep the match.
    /// </summary>
    public static AnimalLook Seal =>
        new("Seal")
        {
            Fur = Color.Hex(0x9DB4C8),
            Belly = Color.Hex(0xE3EDF3),
            Skin = Color.Hex(0x7E97AE),
            BodySize = new Vector3(0.6f, 0.7f, 0.58f),
            HeadSize = new Vector3(0.48f, 0.43f, 0.47f),
            BodyFeatures = [Coats.Belly(46, 54), Coats.Spots(Color.Hex(0x6F889F)), Clothing.Scarf(Palette.Orange)],
            HeadFeatures =
            [
                Faces.Eyes(apart: 25, pitch: 10, size: 1.25f),
                Faces.WhiskerPads(Color.Hex(0xE3EDF3), 0.95f),
                Faces.Whiskers(Palette.Ink),
            ],
            Hand = Limbs.Flipper,
            Foot = Limbs.Fin,
            Tail = Tails.Fluke,
        };

    /// <summary>
    /// Flipper and Fluke are painted from Fur and Fin from Skin, so recolouring only Fur leaves the
    /// feet as they are.
    /// </summary>
    public static AnimalLook Manatee =>
        new("Manatee")
        {
            Fur = Color.Hex(0x7FA3A6),
            Belly = Color.Hex(0xB9D3CF),
            Skin = Color.Hex(0x678A8F),
            BodySize = new Vector3(0.74f, 0.68f, 0.66f),
            HeadSize = new Vector3(0.46f, 0.4f, 0.44f),
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Pink)],
            HeadFeatures =
            [
                Faces.Eyes(apart: 33, pitch: 20, size: 0.75f),
                Faces.BigMuzzle(Color.Hex(0x9CBDBC), new Vector3(0.33f, 0.23f, 0.24f)),
                Faces.Cheeks(58, 0),
            ],
            Hand = Limbs.Flipper,
            Foot = Limbs.Fin,
            Tail = Tails.Fluke,
        };

    /// <summary>
    /// Limbs.Stump paints the legs with Fur and the toes with a palette colour, so Skin has no
    /// effect on the feet.
    /// </summary>
    public static AnimalLook SnappingTurtle =>
        new("Snapping Turtle")
        {
            Fur = Color.Hex(0x8DB255),
            Belly = Color.Hex(0xF0DE9C),
            Skin = Color.Hex(0x6E9440),
            BodySize = new Vector3(0.62f, 0.66f, 0.55f),
            HeadSize = new Vector3(0.44f, 0.4f, 0.42f),
            BodyFeatures = [Coats.Shell(Color.Hex(0x8A5A38), Color.Hex(0xD9A45E)), Coats.Belly(50, 52)],
            HeadFeatures = [Faces.Eyes(26, 14), Beaks.Hooked(Color.Hex(0xE8D08A), Color.Hex(0xC9A860), 0.8f)],
            Foot = Limbs.Stump,
            Tail = Tails.Long(0.5f, 0.1f),
        };

    /// <summary>
    /// Foot borrows Tails.None, a feature that adds no shapes, so the shark gets no foot mesh. Any
    /// empty feature would fit, as limbs and tails share the Feature type.
    /// </summary>
    public static AnimalLook Shark =>
        new("Shark")
        {
            Fur = Color.Hex(0x5C8FB8),
            Belly = Palette.White,
            Skin = Color.Hex(0x47769E),
            BodySize = new Vector3(0.72f, 0.85f, 0.72f),
            HeadSize = new Vector3(0.62f, 0.56f, 0.66f),
            NeckLength = -0.12f,
            BodyFeatures = [Coats.Belly(52, 56), BackFin],
            HeadFeatures = [OpenMouth, Faces.Eyes(apart: 46, pitch: 22, size: 1.1f), Frown],
            Hand = Limbs.Flipper,
            Foot = Tails.None,
            Tail = Tails.Fluke,
        };

    /// <summary>
    /// Yaw 180 puts the fin on the back. The negative lift sinks its root below the surface so that
    /// no gap shows, and the turn of -48 degrees about X leans it backwards.
    /// </summary>
    private static Feature BackFin =>
        (mesh, animal) =>
        {
            // Scaling X by 0.28 flattens the round frustum into a blade: its bottom radius of 0.36
            // becomes about 0.1 from side to side.
            using (mesh.At(animal.Body.PointAt(yaw: 180, pitch: 30, lift: -0.1f), new Vector3(-48, 0, 0), new Vector3(0.28f, 1, 1)))
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.36f, topRadius: 0.04f, height: 0.75f, animal.Skin, sides: 5);
            }
        };

    /// <summary>A wide open mouth with two rows of teeth.</summary>
    private static Feature OpenMouth =>
        (mesh, animal) =>
        {
            var head = animal.Head;
            // The patch is centred at pitch -18 and spans 44 by 20 degrees. The teeth below reuse
            // -18 and 20, so move these values together.
            mesh.BallPatch(head.Center, head.Radii, Color.Hex(0xB8404E), new Vector2(0, -18), new Vector2(44, 20));
            for (var i = -3; i <= 3; i++)
            {
                var turn = i * 12;
                // Follows the mouth's elliptical edge. With i = 0 the result is 1 and the rows sit
                // at pitch 2 and -38; with i = 3 it is about 0.55, giving about -7 and -29. The
                // divisor must stay above the largest i * i, here 9, or the root becomes zero or
                // NaN.
                var open = MathF.Sqrt(1 - (i * i / 13f));
                // A frustum grows upwards from its base, so the upper row is flipped by 180
                // degrees to point down and the lower row is left upright.
                foreach (var (pitch, flip) in new[] { (-18 + (20 * open), 180f), (-18 - (20 * open), 0) })
                {
                    using (mesh.At(head.PointAt(turn, pitch, 0.03f), new Vector3(flip, turn, 0)))
                        mesh.Frustum(Vector3.Zero, bottomRadius: 0.055f, topRadius: 0, height: 0.13f, Palette.White, sides: 4);
                }
            }
        };

    private static Feature Frown =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // The second transform is nested in the first, so the tilt turns about the point
                // on the surface and not about the head's centre. Multiplying both yaw and tilt by
                // side mirrors the two brows.
                using (animal.Head.AtSurface(mesh, side * 45, 35, 0))
                using (mesh.At(Vector3.Zero, new Vector3(0, 0, side * 24)))
                    mesh.Ball(Vector3.Zero, new Vector3(0.14f, 0.035f, 0.05f), animal.Skin.Shade(0.7f), 2);
            }
        };

    /// <summary>A crocodile's eyes, on bumps at the top of the head.</summary>
    private static Feature RaisedEyes =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // Both eye layers are placed relative to this point, so changing the yaw of 36 or
                // the pitch of 50 moves the whole eye.
                var bump = animal.Head.PointAt(side * 36, 50, 0);
                mesh.Ball(bump, new Vector3(0.14f, 0.14f, 0.13f), animal.Fur, 3);
                // Each layer has to reach further forward than the one before or it would be
                // hidden: the bump ends at z 0.13, the white at 0.09 + 0.06 = 0.15 and the pupil
                // at 0.135 + 0.03 = 0.165.
                mesh.Ball(bump + new Vector3(side * 0.02f, 0.03f, 0.09f), new Vector3(0.085f, 0.095f, 0.06f), Palette.White, 2);
                mesh.Ball(bump + new Vector3(side * 0.01f, 0.03f, 0.135f), new Vector3(0.045f, 0.07f, 0.03f), Palette.Ink, 2);
            }
        };
}
