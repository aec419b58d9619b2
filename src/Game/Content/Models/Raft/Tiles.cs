/*
 * Builds the ground of a raft tile in four kinds: planks, grass, sand and stone. Each kind starts
 * with a solid layer below the surface and puts its visible pieces on top, with small random
 * differences drawn from the mesh. Outer edges stay within the 4 by 4 square so that tiles can lie
 * side by side. Planks relies on Board for its boards and nails, and Sand on Dunes for its uneven
 * top.
 */
namespace Driftrow.Content.Models.Raft;

/// <summary>Ground meshes of a tile: 4 by 4 units, centred on the origin, with the surface at height 0.</summary>
public static class Tiles
{
    /// <summary>
    /// Rows, boards, sand cells and paving slabs are derived from this. The sizes and scatter
    /// ranges in Grass and the pebble range in Sand are fixed numbers that suit 4, so they have to
    /// be changed along with it.
    /// </summary>
    public const float Pitch = 4;

    private const int Rows = 4;
    private const float RowDepth = Pitch / Rows;
    private const float Gap = 0.045f;
    private const float Thickness = 0.26f;

    /// <summary>A deck of planks, each row of one or two boards.</summary>
    public static void Planks(MeshBuilder mesh)
    {
        Underlay(mesh);
        for (var row = 0; row < Rows; row++)
        {
            var z = (row + 0.5f) * RowDepth - (Pitch / 2);
            var sunk = mesh.Between(0, 0.03f);
            // The cut stays within 0.9 of the centre, so the shorter board is at least 2 - 0.9 -
            // 0.045 = 1.055 long and has room for its nails.
            var cut = mesh.Between(-0.9f, 0.9f);
            // About 45% of the rows are split. Both halves share the same sunk value, so they lie
            // level with each other.
            if (mesh.Between(0, 1) < 0.45f)
            {
                Board(mesh, -Pitch / 2, cut, z, sunk);
                Board(mesh, cut, Pitch / 2, z, sunk);
            }
            else
            {
                Board(mesh, -Pitch / 2, Pitch / 2, z, sunk);
            }
        }
    }

    /// <summary>Turf in a wooden frame, with some blades and flowers.</summary>
    public static void Grass(MeshBuilder mesh)
    {
        Underlay(mesh);
        mesh.Slab(new Vector3(0, -0.36f, 0), new Vector3(3.94f, 0.36f, 3.94f), Palette.Post, 0.07f);
        // The turf's top is at 0.04, slightly above the frame. Blades and flowers start at 0.03,
        // so they are rooted in it.
        mesh.Slab(new Vector3(0, -0.1f, 0), new Vector3(3.56f, 0.14f, 3.56f), Palette.Grass, 0.06f);
        for (var i = 0; i < 14; i++)
        {
            var position = new Vector3(mesh.Between(-1.55f, 1.55f), 0.03f, mesh.Between(-1.55f, 1.55f));
            using (mesh.At(position, new Vector3(0, mesh.Between(0, 360), mesh.Between(-14, 14))))
            {
                // Indices 0, 5 and 10 become flowers, and the other eleven become blades of grass.
                if (i % 5 == 0)
                    mesh.Ball(new Vector3(0, 0.05f, 0), 0.07f, i % 2 == 0 ? Palette.White : Palette.Yellow, 1);
                else
                    mesh.Frustum(
                        Vector3.Zero,
                        bottomRadius: 0.05f,
                        topRadius: 0,
                        mesh.Between(0.12f, 0.22f),
                        i % 2 == 0 ? Palette.Leaf : Palette.LeafLight,
                        sides: 3
                    );
            }
        }
    }

    /// <summary>Sand. Its sides reach below the water, so that adjacent tiles form an island.</summary>
    public static void Sand(MeshBuilder mesh)
    {
        // The block's top is at -0.1, below the deepest dune point at -0.07, so it does not poke
        // through the surface.
        mesh.Slab(new Vector3(0, -1.4f, 0), new Vector3(Pitch, 1.3f, Pitch), Palette.Sand, 0);
        Dunes(mesh);
        for (var i = 0; i < 4; i++)
        {
            var pebble = new Vector3(mesh.Between(-1.8f, 1.8f), 0.01f, mesh.Between(-1.8f, 1.8f));
            mesh.Ball(pebble, new Vector3(0.07f, 0.04f, 0.06f), i % 2 == 0 ? Palette.White : Palette.StoneLight, 1);
        }
    }

    /// <summary>A slightly uneven sand surface, level along the edges so that adjacent tiles match.</summary>
    private static void Dunes(MeshBuilder mesh)
    {
        const int Cells = 5;
        const float Size = Pitch / Cells;
        var points = new Vector3[Cells + 1, Cells + 1];
        for (var row = 0; row <= Cells; row++)
        {
            for (var column = 0; column <= Cells; column++)
            {
                var point = new Vector3((column * Size) - (Pitch / 2), 0, (row * Size) - (Pitch / 2));
                var isEdge = row is 0 or Cells || column is 0 or Cells;
                // Inner points move sideways by at most 0.2. Neighbours are 0.8 apart and so keep
                // at least 0.4 between them, and the grid cannot fold over itself.
                points[row, column] = isEdge
                    ? point
                    : point + new Vector3(mesh.Between(-0.2f, 0.2f), mesh.Between(-0.07f, 0.015f), mesh.Between(-0.2f, 0.2f));
            }
        }

        for (var row = 0; row < Cells; row++)
        {
            for (var column = 0; column < Cells; column++)
            {
                var a = points[row, column];
                var b = points[row + 1, column];
                var c = points[row + 1, column + 1];
                var d = points[row, column + 1];
                // The corners run counter-clockwise seen from above, and both triangles share the
                // diagonal from a to c. Since a cell's corners need not be level, the split keeps
                // each piece flat.
                mesh.Triangle(a, b, c, mesh.Vary(Palette.Sand, 0.02f));
                mesh.Triangle(a, c, d, mesh.Vary(Palette.Sand, 0.02f));
            }
        }
    }

    /// <summary>Dark boards, so that no foam shines through the gaps.</summary>
    private static void Underlay(MeshBuilder mesh) =>
        mesh.Slab(new Vector3(0, -0.42f, 0), new Vector3(Pitch, 0.14f, Pitch), Palette.PlankGap, 0);

    /// <summary>Paving of warm sandstone, here and there with a golden inlay.</summary>
    public static void Stone(MeshBuilder mesh)
    {
        const int Slabs = 3;
        const float Size = Pitch / Slabs;
        // The base's top is at -0.06, so it shows as mortar in the joints between the slabs.
        mesh.Slab(new Vector3(0, -0.42f, 0), new Vector3(Pitch, 0.36f, Pitch), Color.Hex(0x9A6B4A), 0);
        for (var row = 0; row < Slabs; row++)
        {
            // Odd rows are shifted by half a slab, like brickwork, and need a fourth column to
            // fill the tile.
            var shift = row % 2 == 0 ? 0 : Size / 2;
            for (var column = 0; column <= (row % 2 == 0 ? Slabs - 1 : Slabs); column++)
            {
                // Clamping cuts the slabs at the tile's edges. In an odd row, column 0 runs from 0
                // to 0.667 and column 3 from 3.333 to 4.
                var from = MathF.Max(0, (column * Size) - shift);
                var to = MathF.Min(Pitch, ((column + 1) * Size) - shift);
                var position = new Vector3(
                    ((from + to) / 2) - (Pitch / 2),
                    -0.26f - mesh.Between(0, 0.02f),
                    ((row + 0.5f) * Size) - (Pitch / 2)
                );
                mesh.Slab(position, new Vector3(to - from - 0.06f, 0.26f, Size - 0.06f), mesh.Vary(mesh.Pick(Palette.Sandstone)));
                // Slabs that were cut short get no inlay. The others get one when the draw is at
                // most 0.16, about one in six.
                if (to - from < Size || mesh.Between(0, 1) > 0.16f)
                    continue;
                // The slab is 0.26 thick, so 0.265 puts the inlay just above its top and keeps the
                // two surfaces from coinciding.
                using (mesh.At(position + new Vector3(0, 0.265f, 0), new Vector3(0, 45, 0)))
                    mesh.Disc(Vector3.Zero, 0.17f, Palette.Gold.Shade(0.82f), 4);
            }
        }
    }

    private static void Board(MeshBuilder mesh, float from, float to, float z, float sunk)
    {
        // The gap is taken half from either end, as the board stays centred between from and to. A
        // full board is 3.955 long.
        var length = to - from - Gap;
        // The board's top lies at -sunk, so no board rises above height 0.
        var middle = new Vector3((from + to) / 2, -Thickness - sunk, z);
        mesh.Slab(middle, new Vector3(length, Thickness, RowDepth - Gap), mesh.Vary(mesh.Pick(Palette.Planks)));
        foreach (var end in new[] { -1, 1 })
        {
            foreach (var side in new[] { -0.3f, 0.3f })
            {
                // Nails sit 0.16 from the board's ends and 0.006 above its top, and they sink
                // along with it.
                var nail = new Vector3(middle.X + (end * ((length / 2) - 0.16f)), 0.006f - sunk, z + side);
                mesh.Disc(nail, 0.04f, Palette.Nail, 5);
            }
        }
    }
}
