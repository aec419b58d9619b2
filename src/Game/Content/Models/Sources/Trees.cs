/*
 * Draws the trees that give wood, mangoes, bananas and coconuts, as recipes for SourceCatalog.
 * Wood and Mango combine Trunk and Crown, Banana puts its own leaves on a Trunk, and Coconut
 * borrows a whole palm. The resource itself comes from ItemCatalog, so it looks the same here as
 * elsewhere that catalog is used. Sway is a setting of the builder: it is switched on for foliage
 * and has to be back at 0 before rigid parts are drawn.
 */
using Driftrow.Content.Models.Items;
using static ResourceManager.Type;

namespace Driftrow.Content.Models.Sources;

/// <summary>Trees that are chopped or picked.</summary>
public static class Trees
{
    /// <summary>A round tree with a stump and logs beside it.</summary>
    public static void Wood(MeshBuilder mesh)
    {
        Trunk(mesh, 1.5f, 0.26f);
        Crown(mesh, 1.95f, 0.95f, Palette.Leaf);
        using (mesh.At(0.95f, 0, -0.75f))
        {
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.34f, topRadius: 0.28f, height: 0.36f, Palette.Bark, sides: 8, Palette.CutWood);
            // Lies 0.005 above the stump's top at 0.36, so that the two faces don't share a plane
            // and flicker.
            mesh.Disc(new Vector3(0, 0.365f, 0), 0.14f, Palette.Post, 7);
        }

        using (mesh.At(-0.9f, 0, -0.7f, 30))
            ItemCatalog.Draw(mesh, WOOD);
    }

    public static void Mango(MeshBuilder mesh) => Fruit(mesh, Color.Hex(0x4DAE4A), MANGO, 0.9f);

    public static void Banana(MeshBuilder mesh)
    {
        Trunk(mesh, 1.4f, 0.2f);
        mesh.Sway = 0.015f;
        for (var leaf = 0; leaf < 7; leaf++)
        {
            using (mesh.At(0, 1.4f, 0, leaf * 51))
            {
                // A leaf rises to 0.55 at its middle and droops to 0.05 at its tip. The side
                // offset points slightly down, which folds both halves along the midrib.
                Vector3 root = Vector3.Zero,
                    middle = new(0, 0.55f, 0.7f),
                    tip = new(0, 0.05f, 1.45f),
                    side = new(0.3f, -0.05f, 0);
                // Each of these four calls repeats its first corner as the last, which turns the
                // four-cornered cloth into a triangle.
                mesh.Cloth(root, middle + side, middle, root, Palette.LeafLight);
                mesh.Cloth(middle - side, root, middle, middle - side, Palette.Leaf);
                mesh.Cloth(middle, middle + side, tip, middle, Palette.LeafLight.Shade(0.95f));
                mesh.Cloth(middle - side, middle, tip, middle - side, Palette.Leaf.Shade(0.95f));
            }
        }

        mesh.Sway = 0;
        foreach (var yaw in new[] { 150, 215 })
        {
            using (mesh.At(0, 0.95f, 0, yaw))
            using (mesh.At(new Vector3(0, 0, 0.36f), new Vector3(0, 90, 60)))
                ItemCatalog.Draw(mesh, BANANA);
        }
    }

    public static void Coconut(MeshBuilder mesh)
    {
        Nature.Palms.Palm(mesh, 2.9f);
        using (mesh.At(0.75f, 0.3f, -0.7f))
            ItemCatalog.Draw(mesh, COCONUT);
    }

    private static void Fruit(MeshBuilder mesh, Color leaves, ResourceManager.Type fruit, float size)
    {
        Trunk(mesh, 1.2f, 0.24f);
        Crown(mesh, 1.75f, size, leaves);
        for (var i = 0; i < 3; i++)
        {
            // The turns of 130, 180 and 230 degrees bring the fruit round to the negative z side,
            // at heights 1.35, 1.75 and 1.35. The distance follows the crown's size, so a larger
            // crown doesn't swallow the fruit.
            using (mesh.At(0, 1.35f + (i % 2 * 0.4f), 0, 130 + (i * 50)))
            using (mesh.At(new Vector3(0, 0, size * 1.02f), new Vector3(0, 0, 70), new Vector3(0.7f)))
                ItemCatalog.Draw(mesh, fruit);
        }
    }

    /// <summary>
    /// The trunk flares at its foot: a radius of 0.26 becomes 0.364 on the ground, 0.26 at a
    /// quarter of the height and 0.208 at the top.
    /// </summary>
    private static void Trunk(MeshBuilder mesh, float height, float radius) =>
        mesh.Lathe(
            [new(radius * 1.4f, 0), new(radius, height * 0.25f), new(radius * 0.8f, height)],
            (_, side) => Palette.Bark.Shade(side % 2 == 0 ? 1 : 0.94f),
            8
        );

    private static void Crown(MeshBuilder mesh, float height, float size, Color leaves)
    {
        mesh.Sway = 0.012f;
        mesh.Ball(
            new Vector3(0, height + (size * 0.35f), 0),
            new Vector3(size * 0.8f, size * 0.7f, size * 0.8f),
            leaves.Shade(1.08f),
            2,
            0.08f
        );
        for (var i = 0; i < 3; i++)
        {
            using (mesh.At(0, height, 0, i * 120))
                mesh.Ball(new Vector3(0, 0, size * 0.45f), size * 0.62f, mesh.Vary(leaves), 2, 0.08f);
        }

        // Resets the sway to 0 whatever it was before, so a caller that wants its own sway must
        // set it after this call.
        mesh.Sway = 0;
    }
}
