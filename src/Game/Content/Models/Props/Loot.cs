namespace Driftrow.Content.Models.Props;

/// <summary>The mesh of the sack that loot animals carry.</summary>
public static class Loot
{
    /// <summary>An open sack full of coins, with its base at the origin.</summary>
    public static void Sack(MeshBuilder mesh)
    {
        var cloth = Color.Hex(0xD98F4E);
        mesh.Lathe(
            [new(0.2f, 0), new(0.4f, 0.1f), new(0.44f, 0.3f), new(0.34f, 0.52f), new(0.2f, 0.62f), new(0.3f, 0.76f)],
            (_, side) => cloth.Shade(side % 2 == 0 ? 1.04f : 0.96f),
            12
        );
        mesh.Ring(new Vector3(0, 0.62f, 0), radius: 0.2f, thickness: 0.045f, static _ => Palette.Red, parts: 12, sides: 5);
        mesh.Ball(new Vector3(0, 0.68f, 0), new Vector3(0.27f, 0.13f, 0.27f), Palette.Gold, 3);
        for (var i = 0; i < 6; i++)
        {
            using (mesh.At(new Vector3(0, 0.74f, 0), new Vector3(0, i * 62, 0)))
            using (mesh.At(new Vector3(0, 0, 0.15f), new Vector3(50 - (i * 9), 0, 20)))
                Coin(mesh, 0.13f);
        }

        // A coin emblem on the front.
        using (mesh.At(new Vector3(0, 0.3f, 0.43f), new Vector3(84, 0, 0)))
            Coin(mesh, 0.17f);
    }

    private static void Coin(MeshBuilder mesh, float size)
    {
        mesh.Frustum(Vector3.Zero, size, size, size * 0.3f, Palette.Gold.Shade(0.92f), 12, Palette.Gold.Shade(1.15f));
        mesh.Slab(new Vector3(0, size * 0.3f, 0), new Vector3(size * 0.28f, 0.01f, size), Palette.Orange, 0);
    }
}
