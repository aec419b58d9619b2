namespace Driftrow.Content.Models.Raft;

/// <summary>Meshes for tiles that are not bought yet or are broken.</summary>
public static class TileMarks
{
    private const int Dashes = 5;

    /// <summary>A dashed outline on the water that marks a tile not bought yet.</summary>
    public static void Outline(MeshBuilder mesh)
    {
        const float Side = Tiles.Pitch - 0.5f;
        const float Step = Side / Dashes;
        // A slight glow keeps the outline visible in the raft's shadow.
        mesh.Emission = 0.35f;
        for (var side = 0; side < 4; side++)
        {
            using var _ = mesh.At(0, -0.34f, 0, side * 90);
            for (var i = 0; i < Dashes; i++)
            {
                var x = ((i + 0.5f) * Step) - (Side / 2);
                var isCorner = i is 0 or Dashes - 1;
                mesh.Slab(new Vector3(x, 0, Side / 2), new Vector3(Step * (isCorner ? 1 : 0.62f), 0.06f, 0.13f), Palette.White, 0.02f);
            }
        }

        mesh.Emission = 0;
    }

    /// <summary>A gold disc with an arrow that points to -z, where the tile for sale lies.</summary>
    public static void PayPad(MeshBuilder mesh)
    {
        mesh.Disc(new Vector3(0, 0.07f, 0), 0.55f, Palette.White, 24);
        mesh.Disc(new Vector3(0, 0.08f, 0), 0.48f, Color.Hex(0xF29A12), 24);
        mesh.Disc(new Vector3(0, 0.09f, 0), 0.42f, Color.Hex(0xFFBE26), 24);
        using var _ = mesh.At(0, 0.1f, 0, 180);
        mesh.Triangle(new(-0.28f, 0, 0.02f), new(0, 0, 0.35f), new(0.28f, 0, 0.02f), Palette.White);
        mesh.Quad(new(-0.11f, 0, -0.29f), new(-0.11f, 0, 0.02f), new(0.11f, 0, 0.02f), new(0.11f, 0, -0.29f), Palette.White);
    }

    /// <summary>A tile broken by a shark: crooked boards with gaps between them.</summary>
    public static void Wreck(MeshBuilder mesh)
    {
        for (var i = 0; i < 6; i++)
        {
            var z = (i - 2.5f) * 0.66f;
            using var _ = mesh.At(
                new Vector3(mesh.Between(-0.25f, 0.25f), -0.34f - mesh.Between(0, 0.12f), z),
                new Vector3(mesh.Between(-7, 7), mesh.Between(-12, 12), mesh.Between(-5, 5))
            );
            var length = i % 2 == 0 ? mesh.Between(2.9f, 3.6f) : mesh.Between(1.3f, 2.2f);
            mesh.Slab(
                new Vector3(i % 2 == 0 ? 0 : -0.8f, 0, 0),
                new Vector3(length, 0.2f, 0.5f),
                mesh.Vary(mesh.Pick(Palette.Planks).Shade(0.82f))
            );
        }
    }
}
