namespace Driftrow.Content.Models.Items;

/// <summary>Item meshes of wood, scrap, eggs, metal and coins, about half a unit in size, with their base at the origin.</summary>
public static class Goods
{
    /// <summary>A log that lies along the x axis.</summary>
    public static void Wood(MeshBuilder mesh)
    {
        const float Length = 0.64f;
        using (mesh.At(new Vector3(-Length / 2, 0.15f, 0), new Vector3(0, 0, -90)))
        {
            // Dark bark contrasts with the deck, and pale ends make the log recognisable.
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.155f, topRadius: 0.155f, Length, Color.Hex(0x8C5636), sides: 8);
            foreach (var (end, outward) in new[] { (Length, 1), (0, -1) })
            {
                // The wood and its heart lie slightly above the face that they cover, to avoid z-fighting.
                mesh.Disc(new Vector3(0, end + (outward * 0.006f), 0), 0.125f, Palette.CutWood.Shade(1.08f), 8, faceDown: outward < 0);
                mesh.Disc(new Vector3(0, end + (outward * 0.012f), 0), 0.05f, Palette.Sand.Shade(0.9f), 6, faceDown: outward < 0);
            }
        }
    }

    /// <summary>A bottle with a white label and a blue cap.</summary>
    public static void Plastic(MeshBuilder mesh)
    {
        var blue = Color.Hex(0x8FD0F5);
        mesh.Lathe(
            [new(0.12f, 0), new(0.14f, 0.03f), new(0.14f, 0.3f), new(0.05f, 0.42f), new(0.05f, 0.46f)],
            (ring, _) => ring == 1 ? blue.Shade(1.05f) : blue,
            8
        );
        mesh.Lathe([new(0.145f, 0.1f), new(0.145f, 0.22f)], Palette.White, 8);
        mesh.Frustum(new Vector3(0, 0.45f, 0), bottomRadius: 0.06f, topRadius: 0.06f, height: 0.06f, Palette.Blue, sides: 6);
    }

    /// <summary>A can with a red label, whose lid is bent up at the back.</summary>
    public static void Tin(MeshBuilder mesh)
    {
        mesh.Frustum(
            Vector3.Zero,
            bottomRadius: 0.17f,
            topRadius: 0.17f,
            height: 0.4f,
            Palette.Steel,
            sides: 10,
            Palette.Steel.Shade(0.85f)
        );
        mesh.Lathe([new(0.175f, 0.07f), new(0.175f, 0.32f)], (_, side) => side < 5 ? Palette.Red : Palette.Red.Shade(0.9f), 10);
        using (mesh.At(new Vector3(0, 0.4f, 0.15f), new Vector3(-40, 0, 0)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.16f, topRadius: 0.16f, height: 0.02f, Palette.Steel, sides: 8);
    }

    public static void Egg(MeshBuilder mesh) => Egg(mesh, Color.Hex(0xE8B27C), spots: null, size: 1);

    public static void SeagullEgg(MeshBuilder mesh) => Egg(mesh, Color.Hex(0x8FAAC8), Color.Hex(0x5F7898), size: 1.05f);

    public static void EagleEgg(MeshBuilder mesh) => Egg(mesh, Color.Hex(0xC4642A), Color.Hex(0x7A3C1C), size: 1.25f);

    public static void Silver(MeshBuilder mesh) => Ingot(mesh, Color.Hex(0xA9B8CC));

    public static void Gold(MeshBuilder mesh) => Ingot(mesh, Palette.Gold);

    /// <summary>A coin that stands leaning back, with a bar on its face.</summary>
    public static void Coin(MeshBuilder mesh)
    {
        using (mesh.At(new Vector3(0, 0.17f, 0.04f), new Vector3(-48, 0, 0)))
        {
            mesh.Frustum(
                Vector3.Zero,
                bottomRadius: 0.25f,
                topRadius: 0.25f,
                height: 0.08f,
                Palette.Gold,
                sides: 12,
                Palette.Gold.Shade(1.12f)
            );
            mesh.Slab(new Vector3(0, 0.08f, 0), new Vector3(0.07f, 0.02f, 0.24f), Palette.Gold.Shade(0.8f), 0);
        }
    }

    private static void Egg(MeshBuilder mesh, Color shell, Color? spots, float size)
    {
        using var scaled = mesh.At(Vector3.Zero, scale: new Vector3(size));
        mesh.Lathe([new(0, 0), new(0.12f, 0.04f), new(0.175f, 0.16f), new(0.14f, 0.33f), new(0.06f, 0.43f), new(0, 0.45f)], shell, 9);
        if (spots is not { } color)
            return;

        // The spots wind up around the egg. From the third on they also move inwards, because the shell narrows there.
        for (var spot = 0; spot < 7; spot++)
        {
            var height = 0.1f + (spot * 0.035f);
            var radius = 0.178f - (MathF.Max(0, spot - 2) * 0.014f);
            using (mesh.At(0, 0, 0, spot * 103))
                mesh.Dot(new Vector3(0, height, radius), 0.035f, color);
        }
    }

    private static void Ingot(MeshBuilder mesh, Color metal)
    {
        using var stretched = mesh.At(Vector3.Zero, scale: new Vector3(1.5f, 1, 0.8f));
        mesh.Emission = 0.1f;
        mesh.Frustum(Vector3.Zero, bottomRadius: 0.3f, topRadius: 0.21f, height: 0.22f, metal, sides: 4, metal.Shade(1.12f));
        mesh.Emission = 0;
    }
}
