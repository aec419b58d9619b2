/*
 * Builds the island's ground as one cached mesh and adds the invisible parts that the mesh lacks:
 * a floor, four boundary walls and round colliders for solid props. Build places the objects, and
 * Draw fills the mesh when the cache asks for it. Both read the same props table in island
 * coordinates, so a prop moved there takes its collider along.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.Events;

/// <summary>The ground of the bonus island as one mesh: sand, the surrounding beach and the props.</summary>
internal static class IslandGround
{
    /// <summary>The number of tiles between the centre tile and each shore.</summary>
    private const int RadiusInTiles = 2;

    /// <summary>The props with their position, yaw and collider radius (0 for no collider).</summary>
    private static readonly (Action<MeshBuilder> Model, float X, float Z, float Yaw, float Radius)[] props =
    [
        (static m => Palms.Tree(m, 3.6f), -8.5f, 8, 20, 0.4f),
        (static m => Palms.Tree(m, 4.2f), 8.5f, 8.6f, 140, 0.4f),
        (static m => Palms.Tree(m, 3), -8.8f, -8, 250, 0.4f),
        (static m => Palms.Tree(m, 3.5f), 9, -8.5f, 60, 0.4f),
        (static m => Palms.Tree(m, 3.1f), 2.9f, 9, 200, 0.4f),
        (static m => Palms.Tree(m, 2.8f), -3.4f, 3.4f, 320, 0.4f),
        (Seaside.Tiki, -3, 9, 8, 0.7f),
        (Seaside.Tiki, 3.7f, 3.6f, -10, 0.7f),
        (Seaside.Tiki, -9, 2, -50, 0.7f),
        (Seaside.Surfboards, 8.6f, 3, 245, 0.9f),
        (Seaside.Sandcastle, 4.2f, -3, 20, 1),
        (Seaside.Anchor, -8.8f, -4.2f, 40, 0.5f),
        (static m => Leisure.Parasol(m), -3.4f, -3, 15, 0.25f),
        (static m => Leisure.Towel(m), -2.2f, -3.6f, -14, 0),
        (static m => Plants.Bush(m), -4.3f, 3.9f, 0, 0.5f),
        (static m => Plants.Bush(m), 7.6f, 9.2f, 90, 0.55f),
        (static m => Plants.Bush(m, 0.8f), -7.6f, -8.8f, 30, 0.45f),
        (static m => Boxes.Barrel(m), 8.9f, -4.4f, 0, 0.45f),
        (static m => Boxes.Crate(m), 9, -3.2f, 12, 0.6f),
        (Leisure.Lamp, -1.9f, 1.6f, 0, 0.2f),
        (Leisure.Lamp, 1.9f, 1.6f, 0, 0.2f),
        (Seaside.Shells, 1.5f, -8.6f, 0, 0),
        (Seaside.Shells, -7, 6.8f, 90, 0),
        (static m => Seaside.Boat(m), 11.2f, -0.5f, 12, 0),
    ];

    public static void Build(Transform island)
    {
        // Two tiles on either side of the centre one make five, so the ground is 5 times the tile
        // pitch wide.
        var size = ((2 * RadiusInTiles) + 1) * Tiles.Pitch;
        var ground = Shape.CreateObject("Ground", MeshCache.Get(nameof(IslandGround), static () => Shape.Of(Draw)), island);
        ground.Add<BoxCollider>(c =>
        {
            // With a height of 0.5, this centre puts the top of the floor at y = 0, where the
            // props stand.
            c.Center = new Vector3(0, -0.25f, 0);
            c.Size = new Vector3(size, 0.5f, size);
        });
        ground.Add<Floater>(f =>
        {
            // The area reaches 1.5 units beyond the tiles on every side.
            f.Size = new Vector2(size + 3);
            f.CornerRadius = 1.5f;
        });
        for (var side = 0; side < 4; side++)
        {
            // Each wall object stays at the island's centre and only turns. Its collider is pushed
            // out by half the size, so the four turns carry it to the four shores.
            var wall = new SceneObject("Wall", island) { Transform = { LocalRotation = Angles.Yaw(side * 90) } };
            wall.Add<BoxCollider>(c =>
            {
                c.Center = new Vector3(0, 1.5f, size / 2);
                c.Size = new Vector3(size, 3, 0.3f);
            });
        }

        // Props with radius 0, such as towels and shells, get no collider and can be walked over.
        // Yaw is ignored here, because a circle looks the same from all sides.
        foreach (var (_, x, z, _, radius) in props.Where(static prop => prop.Radius > 0))
        {
            new SceneObject("Solid", island) { Transform = { LocalPosition = new Vector3(x, 0, z) } }.Add<CircleCollider>(c =>
                c.Radius = radius
            );
        }
    }

    private static void Draw(MeshBuilder mesh)
    {
        // Counting from -2 to 2 in both directions lays 25 tiles with the middle one on the
        // origin.
        for (var column = -RadiusInTiles; column <= RadiusInTiles; column++)
        {
            for (var row = -RadiusInTiles; row <= RadiusInTiles; row++)
            {
                using (mesh.At(column * Tiles.Pitch, 0, row * Tiles.Pitch))
                    Tiles.Sand(mesh);
            }
        }

        for (var side = 0; side < 4; side++)
        {
            // This turn is undone at the end of each pass, so the angles do not add up. Each pass
            // draws one shore and one corner, which closes the beach after four.
            using var _ = mesh.At(0, 0, 0, side * 90);
            // Half a tile past the centre of the outer row is the tile's rim: 2.5 pitches, the
            // same distance at which Build puts the walls.
            var edge = (RadiusInTiles + 0.5f) * Tiles.Pitch;
            using (mesh.At(0, 0, edge))
                TileEdges.Shore(mesh, edge * 2);
            using (mesh.At(edge, 0, edge))
                TileEdges.ShoreCorner(mesh);
        }

        foreach (var (model, x, z, yaw, _) in props)
        {
            using (mesh.At(x, 0, z, yaw))
                model(mesh);
        }

        // The ends match the positions of the two lamps in the props table. They are repeated here
        // by hand, so moving a lamp means changing this line too.
        Leisure.Bunting(mesh, new Vector3(-1.9f, 2.1f, 1.6f), new Vector3(1.9f, 2.1f, 1.6f), 9);
    }
}
