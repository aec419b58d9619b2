/*
 * Draws five hand tools, each from a common handle along z and a head of its own, and turns a
 * recipe into a template. The recipes take the metal as a parameter, so the same geometry serves
 * for steel and gold. Of passes the building on as a delegate, and MeshCache shares the finished
 * mesh between objects with the same recipe and metal.
 */
namespace Driftrow.Content.Models.Items;

/// <summary>Meshes of hand tools, each in steel or gold. The origin is the grip, and the handle points forward.</summary>
public static class Tools
{
    public static void Axe(MeshBuilder mesh, Color metal)
    {
        Handle(mesh, -0.15f, 0.85f);
        using (mesh.At(0, 0, 0.74f))
        {
            mesh.Box(new Vector3(0, -0.12f, 0), new Vector3(0.1f, 0.24f, 0.16f), metal.Shade(0.85f), 0.02f);
            // The cutting edge from top to low is 0.4 long at y -0.36, while right and left are
            // 0.09 apart near the handle, so the head is a wedge that thins downwards.
            Vector3 top = new(0, -0.36f, 0.2f),
                low = new(0, -0.36f, -0.2f),
                right = new(0.045f, -0.1f, 0.08f),
                left = new(-0.045f, -0.1f, 0.08f),
                back = new(0, -0.1f, -0.08f);
            // Mirroring a face across x reverses its winding, so the second one lists its corners
            // in the opposite direction.
            mesh.Cloth(top, right, back, low, metal);
            mesh.Cloth(low, back, left, top, metal);
        }
    }

    public static void Hammer(MeshBuilder mesh, Color metal)
    {
        Handle(mesh, -0.12f, 0.6f);
        mesh.Box(new Vector3(0, -0.2f, 0.58f), new Vector3(0.17f, 0.4f, 0.17f), metal, 0.03f);
    }

    public static void Scythe(MeshBuilder mesh, Color metal)
    {
        Handle(mesh, -0.35f, 1);
        // One edge of the blade. OtherEdge lies 0.16, 0.107, 0.053 and 0 behind these points; its
        // divisor 3 is the last index here, so the two must change together.
        Vector3[] blade = [new(0, 0, 0.95f), new(-0.32f, 0, 1.05f), new(-0.62f, 0, 0.94f), new(-0.82f, 0, 0.7f)];

        // The blade narrows to a point.
        Vector3 OtherEdge(int corner) => blade[corner] - new Vector3(0, 0, 0.16f * (1 - (corner / 3f)));
        for (var corner = 0; corner + 1 < blade.Length; corner++)
            mesh.Cloth(blade[corner], blade[corner + 1], OtherEdge(corner + 1), OtherEdge(corner), metal);
    }

    public static void Net(MeshBuilder mesh, Color metal)
    {
        Handle(mesh, -0.3f, 0.85f);
        // The hoop's centre is 0.3 beyond the handle's end, less than its radius of 0.32, so the
        // two overlap.
        using (mesh.At(0, 0, 1.15f))
        {
            mesh.Ring(Vector3.Zero, radius: 0.32f, thickness: 0.035f, _ => metal, parts: 10, sides: 4);
            mesh.Lathe(
                [new(0, -0.4f), new(0.2f, -0.32f), new(0.3f, 0)],
                (ring, side) => (ring + side) % 2 == 0 ? Palette.Cream : Palette.Cream.Shade(0.86f),
                10
            );
            mesh.Disc(new Vector3(0, -0.14f, 0), 0.26f, Palette.Cream.Shade(0.75f), 8);
        }
    }

    public static void Sword(MeshBuilder mesh, Color metal)
    {
        Handle(mesh, -0.14f, 0.12f);
        mesh.Box(new Vector3(0, -0.18f, 0.12f), new Vector3(0.1f, 0.36f, 0.08f), Palette.Gold, 0.02f);
        // An x scale of 0.3 flattens the four-sided lathe into a blade, and the turn lays its
        // height along z, with the tip at 0.16 + 0.84 = 1.
        using (mesh.At(new Vector3(0, 0, 0.16f), new Vector3(90, 0, 0), new Vector3(0.3f, 1, 1)))
            mesh.Lathe([new(0.11f, 0), new(0.12f, 0.62f), new(0, 0.84f)], metal, 4);
    }

    /// <summary>
    /// The cache key holds the recipe's method and the metal, not the name or any captured values,
    /// so a recipe must depend on its two parameters alone.
    /// </summary>
    public static Template Of(string name, Action<MeshBuilder, Color> recipe, bool isGolden = false) =>
        new(
            name,
            () =>
                Shape.CreateObject(
                    name,
                    MeshCache.Get((recipe.Method, isGolden), () => Shape.Of(m => recipe(m, isGolden ? Palette.Gold : Palette.Steel)))
                )
        );

    private static void Handle(MeshBuilder mesh, float from, float to) =>
        mesh.Tube([new Vector3(0, 0, from), new Vector3(0, 0, to)], _ => 0.045f, Palette.Post, 5);
}
