/*
 * Defines the templates that BoardwalkBuilder puts together: a start, an end, and three middle
 * pieces that go straight or drift to one side. Each template passes a mesh recipe and an exit
 * point to Piece, which adds the segment's anchors and the foam. The exit given to Piece and the
 * shift and length given to Boardwalk must agree, or the planks will not lead to the point where
 * the next piece begins.
 */
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Scenes;

namespace Driftrow.Content.Kits.Track;

/// <summary>The pieces of a boardwalk. Each runs straight from its origin to its exit.</summary>
internal static class TrackPieces
{
    public const float Width = 4;

    /// <summary>
    /// Left and Right move sideways by Shift over one Length, which turns the path by about 16
    /// degrees.
    /// </summary>
    private const int Length = 12;
    private const float Shift = 3.5f;

    public static Template Start { get; } =
        Piece(
            "Start",
            new Vector3(0, 0, 8),
            static mesh =>
            {
                Boardwalk(mesh, 0, 8);
                Gate(mesh, 7);
                using (mesh.At(-3.4f, Sea.Level + 0.1f, 3))
                    Seaside.Boat(mesh);
            }
        );

    public static Template Straight { get; } =
        Piece(
            "Straight",
            new Vector3(0, 0, Length),
            static mesh =>
            {
                Boardwalk(mesh, 0, Length);
                using (mesh.At(-1.9f, 0, 3.5f))
                    Leisure.Lamp(mesh);
                using (mesh.At(1.9f, 0, 8.5f))
                    Leisure.Lamp(mesh);
                using (mesh.At(4.6f, Sea.Level, 4))
                    Plants.Rock(mesh, 1.3f);
            }
        );

    public static Template Left { get; } =
        Piece(
            "Left",
            new Vector3(-Shift, 0, Length),
            static mesh =>
            {
                Boardwalk(mesh, -Shift, Length);
                // The islet lies on the side that the boardwalk bends away from. At z 8 the centre
                // line is at x -2.3, which leaves room at x 3.4. Right mirrors this.
                Islet(mesh, 3.4f, 8, Tiles.Grass);
                using (mesh.At(3.4f, 0, 8.6f))
                    Palms.Palm(mesh);
                using (mesh.At(2.6f, 0, 7))
                    Plants.Bush(mesh);
            }
        );

    public static Template Right { get; } =
        Piece(
            "Right",
            new Vector3(Shift, 0, Length),
            static mesh =>
            {
                Boardwalk(mesh, Shift, Length);
                Islet(mesh, -3.4f, 8, Tiles.Sand);
                using (mesh.At(-4, 0, 8.8f))
                    Leisure.Parasol(mesh);
                using (mesh.At(-2.6f, 0, 7.2f))
                    Seaside.Sandcastle(mesh);
            }
        );

    public static Template End { get; } =
        Piece(
            "End",
            new Vector3(0, 0, 8),
            static mesh =>
            {
                Boardwalk(mesh, 0, 8);
                Gate(mesh, 1);
                using (mesh.At(new Vector3(0, 0, 6.8f), scale: new Vector3(1.4f)))
                    Seaside.Treasure(mesh);
            }
        );

    /// <summary>
    /// Wraps a recipe in a template whose objects carry a SimpleTrackSegment. The entry is at the
    /// piece's origin and the exit at the given local position; CenterAt interpolates linearly
    /// between the two, so a recipe has to keep its path straight.
    /// </summary>
    private static Template Piece(string name, Vector3 exit, Action<MeshBuilder> recipe) =>
        new(
            name,
            () =>
            {
                var piece = Props.Model(name, recipe, null).Transform;
                piece.Object.Add<SimpleTrackSegment>(segment =>
                {
                    segment.startPoint = Props.Anchor("Entry", piece);
                    segment.endPoint = Props.Anchor("Exit", piece, exit);
                });
                // The foam is centred halfway to the exit, turned towards it, and as long as the
                // slanted path. For a shift of 3.5 over 12 that is 12.5 long.
                Props
                    .Anchor("Foam", piece, exit / 2, new Vector3(0, MathF.Atan2(exit.X, exit.Z) / Angles.ToRadians, 0))
                    .Object.Add<Floater>(floater => floater.Size = new Vector2(Width + 0.2f, exit.Length()));
                return piece.Object;
            }
        );

    private static void Boardwalk(MeshBuilder mesh, float shift, int length)
    {
        for (var plank = 0; plank < length; plank++)
        {
            // Each plank sits at the middle of its own unit of length, and x grows in proportion.
            // With shift 3.5 and length 12, plank 0 is at x 0.15 and plank 11 at x 3.35.
            var (x, z) = (shift * (plank + 0.5f) / length, plank + 0.5f);
            // This layer is a full unit deep while the plank above is only 0.94, so the seam
            // between two planks shows the gap colour and not the water.
            mesh.Slab(new Vector3(x, -0.7f, z), new Vector3(Width - 0.5f, 0.45f, 1), Palette.PlankGap, 0);
            // The random extra width makes the edges uneven. It adds at most 0.125 per side, so a
            // plank ends before the centre of a post, at 0.15.
            mesh.Slab(new Vector3(x, -0.26f, z), new Vector3(Width + mesh.Between(0, 0.25f), 0.26f, 0.94f), mesh.Pick(Palette.Planks));
            // Posts stand at planks 1, 5 and 9. Both piece lengths, 8 and 12, are multiples of 4,
            // so the spacing continues across joints.
            if (plank % 4 != 1)
                continue;

            KitScene.Post(mesh, x - (Width / 2) - 0.15f, z);
            KitScene.Post(mesh, x + (Width / 2) + 0.15f, z);
        }
    }

    private static void Gate(MeshBuilder mesh, float z)
    {
        Vector3 left = new(-2, 0, z),
            right = new(2, 0, z),
            up = new(0, 3.2f, 0);
        mesh.Frustum(left, bottomRadius: 0.13f, topRadius: 0.1f, height: 3.3f, Palette.Post, sides: 7, Palette.CutWood);
        mesh.Frustum(right, bottomRadius: 0.13f, topRadius: 0.1f, height: 3.3f, Palette.Post, sides: 7, Palette.CutWood);
        Leisure.Bunting(mesh, left + up, right + up, 7);
    }

    private static void Islet(MeshBuilder mesh, float x, float z, Action<MeshBuilder> ground)
    {
        using var placed = mesh.At(x, 0, z);
        ground(mesh);
        for (var side = 0; side < 4; side++)
        {
            // The rotation ends with each pass of the loop, so the angles do not add up and the
            // four logs frame the tile's four sides.
            using var turned = mesh.At(0, 0, 0, side * 90);
            using (mesh.At(0, -0.04f, (Tiles.Pitch / 2) + 0.05f))
                TileEdges.Log(mesh);
        }
    }
}
