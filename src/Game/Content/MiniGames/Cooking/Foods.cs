/*
 * Builds the cooking game's fish, carrot and watermelon. BuildFish and BuildSliced both start from
 * Create, which makes a kinematic body, a Food and a child named Whole that holds the collider and
 * the uncut look. BuildSliced then adds an inactive loose copy of each slice beside Whole, with an
 * anchor for its cut. The hulls and the drawn prisms of sliced foods take their outlines from the
 * same section functions, through OutlineAt, so a change to a section moves both.
 */
using Driftrow.Content.Models;
using Driftrow.Widgets;
using static Driftrow.Content.MiniGames.Props;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>The templates of the cooking game's foods. Each model is centred on its origin.</summary>
internal static class Foods
{
    /// <summary>
    /// Positions, hulls, cuts and prisms scale with this, because OutlineAt takes its offsets in
    /// slice thicknesses. The melon's seeds do not: their half-depth of 0.066 shows on both faces
    /// only while half a slice, now 0.05, is thinner.
    /// </summary>
    private const float SliceThickness = 0.1f;
    /// <summary>
    /// CarrotSection depends on this count too. The tip's radius is 0.15 - 0.0016 * 8 * 8 = 0.0476;
    /// nine slices would leave 0.0204, and ten would make it negative.
    /// </summary>
    private const int CarrotSlices = 8;

    private static readonly Vector3 fishSize = new(0.3f, 0.075f, 0.17f);
    private static readonly Color browned = Color.Hex(0xC84600);
    private static readonly Color carrotSkin = Color.Hex(0xF0641E);

    public static FoodTemplate Fish { get; } = new(ResourceManager.Type.FISH, new Template("Fish", BuildFish));

    public static FoodTemplate Carrot { get; } = Sliced(ResourceManager.Type.CARROT, CarrotSlices, CarrotSection, DrawCarrotSlice);

    public static FoodTemplate Watermelon { get; } =
        Sliced(ResourceManager.Type.WATERMELON, 6, static _ => MelonSection(1), DrawMelonSlice);

    /// <summary>
    /// Makes what the foods have in common. Uncut models belong under Whole, which food.collider
    /// refers to, so that switching off this one object removes the collider and the uncut look
    /// together, while loose slices under the root stay.
    /// </summary>
    private static Food Create(string name, IReadOnlyList<Vector3> hull)
    {
        var root = new SceneObject(name);
        var whole = new SceneObject("Whole", root.Transform);
        whole.Add<HullCollider>(collider => collider.Points = hull);
        var body = root.Add<RigidBody>(static b =>
        {
            b.IsKinematic = true;
            b.Friction = 0.22f;
            b.UsesContinuousCollision = true;
        });
        return root.Add<Food>(food =>
        {
            food.rb = body;
            food.collider = whole;
            food.totalTimeToCook = 10;
        });
    }

    private static SceneObject BuildFish()
    {
        // The hull is flat on both sides and sharp at the rim, so that the fish cannot come to rest on its edge.
        var food = Create(
            "Fish",
            [
                .. Oval(length: 0.3f, width: 0.13f, height: 0.06f),
                .. Oval(length: 0.3f, width: 0.13f, height: -0.06f),
                .. Oval(length: 0.37f, width: 0.18f, height: 0),
            ]
        );
        // Both halves use the same drawing; a roll of 180 degrees about x makes the second one the
        // underside. Each half's material goes into its own field, so the two sides can brown
        // separately.
        Material Half(string name, float roll) =>
            Model(name, DrawFishHalf, food.collider.Transform, angles: new Vector3(roll, 0, 0))
                .Get<MeshRenderer>()!
                .Material.With(static material => material.BlendColor = browned);
        food.cooked_M_Side_1 = Half("Upper Half", 0);
        food.cooked_M_Side_2 = Half("Lower Half", 180);
        Model("Eyes", DrawFishEyes, food.collider.Transform);

        food.fillImage = Picture(RingSprite.Get(), 26).With(static ring => ring.FillFrom = FillFrom.Around);
        var dial = Stack(food.fillImage, Picture(Icons.Of("fire"), 13))
            .Sized(28, 28)
            .WithLook(new BoxLook { Fill = Style.Cream, Radius = 14 });
        // KitchenEffects counts the fish as frying while this object is active, so it also
        // controls the sizzle and the steam.
        food.cookingUI = Widget.Sign(food.Transform, Vector3.UnitY * 0.4f, dial, isOverlay: false).Object;
        return food.Object;
    }

    private static IEnumerable<Vector3> Oval(float length, float width, float height) =>
        Enumerable
            .Range(0, 8)
            .Select(corner => new Vector3(length * MathF.Cos(corner * MathF.Tau / 8), height, width * MathF.Sin(corner * MathF.Tau / 8)));

    private static void DrawFishHalf(MeshBuilder mesh)
    {
        var skin = Color.Hex(0x9FD8F5);
        using (mesh.At(new Vector3(-0.06f, 0, 0), scale: fishSize))
            mesh.Lathe([new(1, 0), new(0.9f, 0.5f), new(0.6f, 0.9f), new(0, 1)], skin, 16);
        var fin = Color.Hex(0x3F8FD6);
        mesh.Quad(new(0.17f, 0.02f, 0), new(0.42f, 0.002f, 0.17f), new(0.35f, 0.02f, 0), new(0.42f, 0.002f, -0.17f), fin);
        foreach (var side in new[] { -1, 1 })
            mesh.Cloth(
                new(-0.14f, 0.003f, side * 0.14f),
                new(0, 0.003f, side * 0.23f),
                new(0.08f, 0.003f, side * 0.21f),
                new(0.1f, 0.003f, side * 0.1f),
                fin
            );
        for (var score = 0; score < 3; score++)
        {
            using (mesh.At(-0.1f + (score * 0.09f), 0.062f - (score * score * 0.002f), 0, 18))
                mesh.Ball(Vector3.Zero, new Vector3(0.016f, 0.018f, 0.105f), Color.Hex(0x24507A));
        }
    }

    /// <summary>
    /// One eye serves both sides: its half-height of 0.082, and the pupil's of 0.094, exceed the
    /// body's 0.075, so it sticks out above and below. It is drawn apart from the halves, whose
    /// materials carry the browning colour.
    /// </summary>
    private static void DrawFishEyes(MeshBuilder mesh)
    {
        mesh.Ball(new Vector3(-0.24f, 0, 0.02f), new Vector3(0.06f, 0.082f, 0.06f), Palette.White);
        mesh.Ball(new Vector3(-0.24f, 0, 0.02f), new Vector3(0.038f, 0.094f, 0.038f), Palette.Ink);
    }

    /// <summary>
    /// Creates a food that is sliced along its z axis, rotated so that the first slice is at the right and falls to the right.
    /// </summary>
    /// <param name="type">The food's kind.</param>
    /// <param name="count">The number of slices.</param>
    /// <param name="section">Returns the cross-section at a cut index.</param>
    /// <param name="draw">Draws the slice with a given index.</param>
    private static FoodTemplate Sliced(ResourceManager.Type type, int count, Func<int, Vector2[]> section, Action<MeshBuilder, int> draw) =>
        new(type, new Template($"{type}", () => BuildSliced(type, count, section, draw)));

    /// <summary>
    /// Calls the section with cuts 0 to count, one more than there are slices, because slice i
    /// reaches from cut i to cut i + 1. The parts are added in slice order, which DishServing
    /// relies on to place them on the plate.
    /// </summary>
    private static SceneObject BuildSliced(
        ResourceManager.Type type,
        int count,
        Func<int, Vector2[]> section,
        Action<MeshBuilder, int> draw
    )
    {
        // The slices stand in a row, each with its lowest point on the board.
        Vector3 PositionOf(int index) =>
            new(0, -section(index + 1).Min(static point => point.Y), (index - ((count - 1) / 2f)) * SliceThickness);
        // Stopping at 0.48 instead of 0.5 thicknesses leaves a gap of 0.04 * 0.1 = 0.004 between
        // neighbouring hulls. The points are relative to the slice's centre, so the whole food's
        // hull has to add PositionOf.
        Vector3[] HullOf(int index) => [.. OutlineAt(section(index), -0.48f), .. OutlineAt(section(index + 1), 0.48f)];

        var food = Create(
            $"{type}",
            [.. Enumerable.Range(0, count).SelectMany(index => HullOf(index).Select(point => point + PositionOf(index)))]
        );
        food.Transform.LocalRotation = Angles.Yaw(-78);
        for (var index = 0; index < count; index++)
        {
            var position = PositionOf(index);
            // The whole food and the loose slice share this mesh. The key needs both the type and
            // the index, because each of them changes what is drawn.
            var mesh = MeshCache.Get((type, index, nameof(Sliced)), () => Shape.Of(builder => draw(builder, index)));

            // Until the first cut, the whole food shows this copy of the slice.
            Shape.CreateObject("Part", mesh, food.collider.Transform).Transform.LocalPosition = position;
            var piece = LooseSlice(food.Transform, mesh, HullOf(index), position);
            // The cut lies at the slice's far face: -0.35 + 0.05 = -0.3 for the carrot's first
            // slice. The last slice has one too, at 0.4, the end of the carrot.
            var cut = Anchor("Cut", food.Transform, new Vector3(0, 0, position.Z + (SliceThickness / 2)));
            food.parts.Add(new Food.Pieces { piece = piece, chopPos = cut });
        }

        return food.Object;
    }

    private static RigidBody LooseSlice(Transform food, MeshData mesh, IReadOnlyList<Vector3> hull, Vector3 position)
    {
        var slice = Shape.CreateObject("Slice", mesh, food);
        slice.Transform.LocalPosition = position;
        slice.SetActive(false);
        slice.Add<HullCollider>().Points = hull;
        return slice.Add<RigidBody>(static b =>
        {
            b.IsKinematic = true;
            b.Mass = 0.4f;
            b.Friction = 0.5f;
        });
    }

    /// <summary>Places a 2D outline at a z offset from the slice's centre, given in slice thicknesses.</summary>
    private static Vector3[] OutlineAt(Vector2[] outline, float along) =>
        [.. outline.Select(point => new Vector3(point, along * SliceThickness))];

    private static Vector2[] Circle(float radius) =>
        [
            .. Enumerable
                .Range(0, 10)
                .Select(corner => radius * new Vector2(MathF.Cos(corner * MathF.Tau / 10), MathF.Sin(corner * MathF.Tau / 10))),
        ];

    /// <summary>The carrot's outline at a cut. It is thickest at the last one, by the leaves, and tapers towards the tip.</summary>
    private static Vector2[] CarrotSection(int cut) => Circle(0.15f - (0.0016f * (CarrotSlices - cut) * (CarrotSlices - cut)));

    /// <summary>The counter-clockwise outline of a wedge with its tip up. A scale below 1 leaves out the rind.</summary>
    private static Vector2[] MelonSection(float scale)
    {
        // Sections are scaled around this tip, so a smaller one keeps the tip and is only shorter.
        // At full scale the lowest corners, at 12 degrees, lie at about 0.25 - 0.38 = -0.13, and
        // PositionOf lifts the slice by that much.
        var tip = new Vector2(0, 0.25f);
        return
        [
            tip,
            .. new[] { -34, -12, 12, 34 }.Select(degrees =>
                tip + (0.39f * scale * new Vector2(MathF.Sin(degrees * Angles.ToRadians), -MathF.Cos(degrees * Angles.ToRadians)))
            ),
        ];
    }

    private static void DrawCarrotSlice(MeshBuilder mesh, int index)
    {
        Prism(
            mesh,
            CarrotSection(index),
            CarrotSection(index + 1),
            0.5f,
            carrotSkin.Shade(index % 2 == 0 ? 1 : 0.96f),
            Color.Hex(0xFA7A2E)
        );
        // The core has half the near radius, read from the X of the circle's first corner, which
        // lies on the x axis. Reaching 0.52 instead of 0.5, it stands 0.002 out of both faces and
        // stays visible.
        var core = Circle(CarrotSection(index)[0].X * 0.5f);
        if (index > 0)
            Prism(mesh, core, core, 0.52f, Palette.Orange, Palette.Orange);
        for (var leaf = 0; leaf < 3 && index == CarrotSlices - 1; leaf++)
        {
            using (mesh.At(new Vector3(0, 0, 0.04f), new Vector3(85, (leaf - 1) * 32, 0)))
                mesh.Lathe([new(0.03f, 0), new(0.045f, 0.1f), new(0, 0.2f)], Palette.Leaf, 4);
        }
    }

    /// <summary>
    /// Draws from the rind inwards. Each later layer is shorter but thicker (0.47, 0.485, 0.5), so
    /// it covers the one before on both faces and leaves a band of it showing along the arc.
    /// </summary>
    private static void DrawMelonSlice(MeshBuilder mesh, int index)
    {
        (float Scale, Color Color)[] layers =
        [
            (1, index % 2 == 0 ? Palette.LeafDark : Palette.LeafDark.Shade(0.8f)),
            (0.91f, Color.Hex(0xEAF7C8)),
            (0.82f, Color.Hex(0xEB3B44)),
        ];
        foreach (var (layer, (scale, color)) in layers.Index())
        {
            // Each layer is slightly larger than the one it covers, to avoid z-fighting.
            using (mesh.At(Vector3.Zero, scale: new Vector3(1 + (0.02f * layer), 1, 1)))
                Prism(mesh, MelonSection(scale), MelonSection(scale), 0.47f + (0.015f * layer), color, color);
        }

        foreach (var seed in new Vector2[] { new(-0.065f, 0), new(0.065f, 0), new(0, 0.09f) })
            mesh.Ball(new Vector3(seed, 0), new Vector3(0.02f, 0.03f, 0.066f), Palette.Ink, 1);
    }

    /// <summary>
    /// Joins two outlines into a closed solid. Both need the same number of corners, in
    /// counter-clockwise order, and a convex shape, because each face is a fan from corner 0. The
    /// near face lists its corners the other way round, so that it faces away from the far one. At
    /// the first and last corner the fan's triangle repeats a point and has no area.
    /// </summary>
    private static void Prism(MeshBuilder mesh, Vector2[] near, Vector2[] far, float halfThickness, Color side, Color face)
    {
        var (from, to) = (OutlineAt(near, -halfThickness), OutlineAt(far, halfThickness));
        for (var corner = 0; corner < from.Length; corner++)
        {
            var next = (corner + 1) % from.Length;
            mesh.Quad(from[corner], from[next], to[next], to[corner], side);
            mesh.Triangle(from[0], from[next], from[corner], face);
            mesh.Triangle(to[0], to[corner], to[next], face);
        }
    }
}
