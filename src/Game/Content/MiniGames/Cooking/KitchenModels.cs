/*
 * Builds the kitchen meshes from primitives that are added to a MeshBuilder supplied by the
 * caller. Stall and Worktop both begin with Cabinet, then place smaller pieces on it inside
 * mesh.At scopes, whose offsets, turns and scales nest until they are disposed. A piece therefore
 * uses coordinates relative to the scope it is drawn in, and moving a call out of its scope moves
 * the piece. Nothing is kept between calls; the pieces only fit because they share the constants
 * for the counter, grate, width and back wall.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Huts;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>The kitchen meshes: the small stall on the raft, and the large worktop on which the game is played. Fronts face -z.</summary>
public static class KitchenModels
{
    /// <summary>
    /// The worktop's tiled surface lies at this height; the stall has its own, lower cabinet of
    /// 0.75.
    /// </summary>
    public const float CounterHeight = 0.9f;

    /// <summary>Height of the burner's grate above the counter.</summary>
    public const float GrateHeight = 0.2f;

    private const float Width = 3.9f;
    private const float Back = 1.7f;

    private static readonly Color iron = Color.Hex(0x4B5560);

    public static void Stall(MeshBuilder mesh)
    {
        Cabinet(mesh, width: 2, depth: 0.7f, height: 0.75f);
        // Half scale shrinks the 1.3 by 1.25 stove to 0.65 by 0.625, which fits the stall's depth
        // of 0.7.
        using (mesh.At(new Vector3(0.5f, 0.75f, 0), scale: new Vector3(0.5f)))
        {
            Stove(mesh);
            // Nested in the stove's scope, so the grate height is halved too: the pot stands at
            // 0.75 + 0.2 * 0.5 = 0.85.
            using (mesh.At(0, GrateHeight, 0))
                CookwareModels.Pot(mesh);
        }

        using (mesh.At(new Vector3(-0.45f, 0.79f, -0.02f), scale: new Vector3(0.55f)))
            CookwareModels.Board(mesh);
        using (mesh.At(-0.5f, 0.8f, -0.03f, 15))
            Crops.Carrot(mesh);
        foreach (var x in new[] { -0.95f, 0.95f })
            mesh.Slab(new Vector3(x, 0, 0.36f), new Vector3(0.12f, 2.05f, 0.12f), Palette.Post, 0.03f);
        using (mesh.At(0, 2.1f, 0.7f))
            HutKit.Awning(mesh, width: 2.2f, depth: 0.6f, drop: 0.2f, Palette.Coral, Palette.Cream, stripes: 7);
    }

    public static void Worktop(MeshBuilder mesh)
    {
        // The cabinet ends 0.02 below the counter height, so that its wooden top and the tiles
        // don't share a plane.
        Cabinet(mesh, Width - 0.1f, 3.5f, CounterHeight - 0.02f);
        // This scope lasts until the method ends, so every height below is measured from the
        // counter surface, not from the floor.
        using var top = mesh.At(0, CounterHeight, 0);
        Tiles(mesh, new Vector2(Width, 3.6f), 0.3f, Color.Hex(0xF5DDB4), Color.Hex(0x93D2C8));
        // The quarter turn stands the horizontal tiles upright, facing -z. They are 1.5 high and
        // centred at 0.75, so the wall starts exactly at the counter.
        using (mesh.At(new Vector3(0, 0.75f, Back), new Vector3(-90, 0, 0)))
            Tiles(mesh, new Vector2(Width, 1.5f), 0.3f, Palette.Teal, Palette.Teal.Shade(1.1f));
        // The backing is 0.16 deep around Back + 0.1, so its front is 0.02 behind the wall tiles
        // and doesn't cut through them.
        mesh.Slab(new Vector3(0, 0, Back + 0.1f), new Vector3(Width, 1.56f, 0.16f), Palette.Post);
        mesh.Box(new Vector3(0, 0.82f, Back - 0.16f), new Vector3(Width - 0.3f, 0.07f, 0.34f), Palette.Post, 0.02f);
        Color[] jars = [Palette.Coral, Palette.Yellow, Palette.LeafLight, Palette.Pink, Palette.Orange, Palette.White, Palette.Purple];
        // Subtracting 3 centres the seven jars, from x = -1.5 to 1.5; another number of jars needs
        // another offset. Heights cycle through 0.24, 0.30 and 0.36. The base at 0.89 is the
        // shelf's 0.82 plus its thickness of 0.07.
        foreach (var (index, color) in jars.Index())
            Jar(mesh, new Vector3((index - 3) * 0.5f, 0.89f, Back - 0.17f), color, 0.24f + (index % 3 * 0.06f));
        using (mesh.At(-1.25f, 0, 1.1f))
            FruitBowl(mesh);
        Jar(mesh, new Vector3(-0.5f, 0, 1.3f), Palette.White, 0.3f);
        Jar(mesh, new Vector3(-0.25f, 0, 1.15f), Palette.Beam, 0.3f);
        // The cloth is raised by 0.02 so that it doesn't coincide with the counter tiles beneath
        // it.
        using (mesh.At(-1.2f, 0, -1.2f, 12))
            Tiles(mesh, new Vector2(0.8f, 0.6f), 0.1f, Palette.Coral, Palette.White, 0.02f);
    }

    /// <summary>A single gas burner, with its base at the origin.</summary>
    public static void Stove(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(1.3f, 0.12f, 1.25f), Palette.Red, 0.06f);
        mesh.Frustum(new Vector3(0, 0.1f, 0), bottomRadius: 0.52f, topRadius: 0.5f, height: 0.03f, Palette.Steel, sides: 16);
        mesh.Frustum(new Vector3(0, 0.12f, 0), bottomRadius: 0.2f, topRadius: 0.18f, height: 0.05f, iron, sides: 12);
        for (var arm = 0; arm < 4; arm++)
        {
            // Each arm reaches from 0.25 to 0.59 from the centre. It starts at 0.12 and is
            // GrateHeight - 0.12 high, so its top stays at GrateHeight, where the cookware is put.
            using (mesh.At(0, 0.12f, 0, 45 + (arm * 90)))
                mesh.Slab(new Vector3(0, 0, 0.42f), new Vector3(0.06f, GrateHeight - 0.12f, 0.34f), iron, 0.01f);
        }

        foreach (var x in new[] { -0.5f, 0.5f })
            mesh.Frustum(new Vector3(x, 0.12f, -0.5f), bottomRadius: 0.07f, topRadius: 0.06f, height: 0.06f, Palette.Cream);
    }

    /// <summary>The woven mat on which the dish is served.</summary>
    public static void Platter(MeshBuilder mesh) =>
        mesh.Lathe(
            [new(0.8f, 0), .. Enumerable.Range(0, 8).Select(static ring => new Vector2(0.11f * (7 - ring), 0.04f))],
            static (ring, side) => (ring == 2 ? Palette.Cream : Palette.Teal).Shade((ring + side) % 2 == 0 ? 1 : 0.92f),
            28
        );

    private static void Cabinet(MeshBuilder mesh, float width, float depth, float height)
    {
        mesh.Slab(Vector3.Zero, new Vector3(width - 0.1f, height - 0.08f, depth - 0.1f), Palette.Teal, 0.03f);
        mesh.Box(new Vector3(0, height - 0.1f, 0), new Vector3(width + 0.08f, 0.1f, depth + 0.08f), Palette.CutWood, 0.03f);
        // The cast rounds down, so the doors never need more than the width: 2 / 0.6 gives 3
        // doors, 3.8 / 0.6 gives 6. A cabinet narrower than 0.6 gets none.
        var doors = (int)(width / 0.6f);
        for (var door = 0; door < doors; door++)
        {
            // The float division keeps even counts centred: 6 doors run from x = -1.5 to 1.5. In
            // z, the door's front stands 0.035 proud of the cabinet's body.
            var position = new Vector3((door - ((doors - 1) / 2f)) * 0.6f, 0.1f, 0.04f - (depth / 2));
            mesh.Box(position, new Vector3(0.52f, height - 0.28f, 0.05f), Palette.Aqua, 0.02f);
            mesh.Ball(position + new Vector3(0, height - 0.42f, -0.04f), 0.045f, Palette.Yellow, 1);
        }
    }

    /// <summary>A horizontal chequered surface centred on the origin.</summary>
    private static void Tiles(MeshBuilder mesh, Vector2 size, float pitch, Color even, Color odd, float height = 0)
    {
        // Rounding matters because a quotient such as 3.9 / 0.3 may come out just under 13, and a
        // cast would then drop a column. The size should be a multiple of the pitch, or the grid
        // won't fill it evenly.
        var (columns, rows) = ((int)MathF.Round(size.X / pitch), (int)MathF.Round(size.Y / pitch));
        Vector3 Corner(int column, int row) => new((column * pitch) - (size.X / 2), height, (row * pitch) - (size.Y / 2));
        for (var tile = 0; tile < columns * rows; tile++)
        {
            // With 13 columns, tile 14 is row 1, column 1; the sum 2 is even, so it takes the
            // first colour.
            var (row, column) = Math.DivRem(tile, columns);
            var color = mesh.Vary((row + column) % 2 == 0 ? even : odd, 0.01f);
            // The order of the corners decides which side the quad faces, so keep it when changing
            // the grid.
            mesh.Quad(Corner(column, row), Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row), color);
        }
    }

    private static void Jar(MeshBuilder mesh, Vector3 position, Color color, float height)
    {
        // The lid adds 0.05 on top of the given height.
        mesh.Frustum(position, bottomRadius: 0.11f, topRadius: 0.12f, height, color, sides: 10);
        mesh.Frustum(
            position + (Vector3.UnitY * height),
            bottomRadius: 0.125f,
            topRadius: 0.11f,
            height: 0.05f,
            Palette.CutWood,
            sides: 10
        );
    }

    private static void FruitBowl(MeshBuilder mesh)
    {
        // The profile runs from the foot out to the rim and back in to the centre at 0.1, which
        // forms the inside of the bowl.
        mesh.Lathe([new(0.22f, 0), new(0.44f, 0.2f), new(0.4f, 0.2f), new(0, 0.1f)], Palette.Yellow, 14);
        using var small = mesh.At(new Vector3(0, 0.12f, 0), scale: new Vector3(0.75f));
        using (mesh.At(0.15f, 0, 0.15f))
            Crops.Pineapple(mesh);
        using (mesh.At(-0.2f, 0, 0, 60))
            Crops.Mango(mesh);
        using (mesh.At(0.12f, 0, -0.22f, -15))
            Crops.Eggplant(mesh);
    }
}
