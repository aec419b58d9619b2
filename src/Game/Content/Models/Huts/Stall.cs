namespace Driftrow.Content.Models.Huts;

/// <summary>A market stall, split into meshes that can be tinted separately.</summary>
public static class Stall
{
    private const int Stripes = 9;

    /// <summary>The posts, back wall, counter and the white stripes of the awning.</summary>
    public static void Frame(MeshBuilder mesh)
    {
        HutKit.Plinth(mesh, 3.5f, 2.9f);
        foreach (var x in new[] { -1.5f, 1.5f })
        {
            mesh.Slab(new Vector3(x, 0.2f, -0.72f), new Vector3(0.2f, 2.05f, 0.2f), Palette.Post, 0.03f);
            mesh.Slab(new Vector3(x, 0.2f, 1), new Vector3(0.2f, 2.5f, 0.2f), Palette.Post, 0.03f);
        }

        mesh.Slab(new Vector3(0, 0.2f, 1), new Vector3(2.9f, 1.9f, 0.14f), Palette.Wall, 0.03f);
        mesh.Slab(new Vector3(0, 1, -1.2f), new Vector3(3.2f, 0.12f, 0.9f), Palette.CutWood, 0.04f);
        Awning(mesh, null, Palette.White);
    }

    /// <summary>The parts in the shop's colour, drawn white so that a material can tint them.</summary>
    public static void Cloth(MeshBuilder mesh) => Cloth(mesh, Palette.White);

    /// <summary>The front of the counter and every other stripe.</summary>
    internal static void Cloth(MeshBuilder mesh, Color color)
    {
        mesh.Slab(new Vector3(0, 0.2f, -1.15f), new Vector3(3, 0.8f, 0.7f), color, 0.04f);
        Awning(mesh, color, null);
    }

    /// <summary>The coin on the roof.</summary>
    public static void Coin(MeshBuilder mesh)
    {
        using (HutKit.Sign(mesh, new Vector3(0, 3.15f, 0.7f), 0.55f, Palette.Gold))
        {
            mesh.Frustum(
                new Vector3(0, 0.03f, 0),
                bottomRadius: 0.42f,
                topRadius: 0.4f,
                height: 0.05f,
                Palette.Gold.Shade(0.86f),
                sides: 14,
                Palette.Gold.Shade(1.1f)
            );
            mesh.Slab(new Vector3(0, 0.07f, 0), new Vector3(0.12f, 0.05f, 0.42f), Palette.Gold.Shade(0.8f), 0.02f);
        }
    }

    private static void Awning(MeshBuilder mesh, Color? odd, Color? even)
    {
        using (mesh.At(0, 2.85f, 1.15f))
            HutKit.Awning(mesh, width: 3.7f, depth: 2.05f, drop: 0.6f, odd, even, Stripes);
    }
}
