/*
 * Builds an envelope with a seal and a toy duck from simple shapes, and publishes both methods in
 * a dictionary under their own names. The keys come from nameof, so renaming a method also changes
 * the name that quests have to use.
 */
namespace Driftrow.Content.Models.Items;

/// <summary>Meshes of the items that search quests ask for, about half a unit in size, with their base at the origin.</summary>
public static class LostItemModels
{
    /// <summary>All items, keyed by the name used in quests.csv.</summary>
    public static IReadOnlyDictionary<string, Action<MeshBuilder>> All { get; } =
        new Dictionary<string, Action<MeshBuilder>> { [nameof(Letter)] = Letter, [nameof(Duck)] = Duck };

    public static void Letter(MeshBuilder mesh)
    {
        // The using declaration keeps the tilt until the method returns, so it covers the seal as
        // well.
        using var _ = mesh.At(new Vector3(0, 0.28f, 0), new Vector3(-55, 0, 0));
        mesh.Slab(new Vector3(0, 0, 0), new Vector3(0.62f, 0.05f, 0.42f), Palette.Cream, 0.015f);
        // The slab's top is at 0.05; the flap starts at 0.055 and rises to 0.07 at its tip, so the
        // two faces never coincide and flicker.
        Vector3 left = new(-0.3f, 0.055f, 0.2f),
            right = new(0.3f, 0.055f, 0.2f),
            tip = new(0, 0.07f, -0.03f);
        mesh.Triangle(left, right, tip, Color.Hex(0xF0D9B0));
        mesh.Frustum(new Vector3(0, 0.06f, -0.02f), bottomRadius: 0.08f, topRadius: 0.07f, height: 0.03f, Palette.Red, sides: 8);
    }

    public static void Duck(MeshBuilder mesh)
    {
        mesh.Emission = 0.1f;
        mesh.Ball(new Vector3(0, 0.18f, 0.04f), new Vector3(0.22f, 0.18f, 0.27f), Palette.Yellow, 2);
        mesh.Ball(new Vector3(0, 0.44f, -0.1f), 0.16f, Palette.Yellow, 2);
        // A top radius of 0 and four sides turn the frustum into a pyramid, the tail.
        using (mesh.At(new Vector3(0, 0.24f, 0.24f), new Vector3(40, 0, 0)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.1f, topRadius: 0, height: 0.2f, Palette.Yellow, sides: 4);
        mesh.Ball(new Vector3(0, 0.41f, -0.27f), new Vector3(0.09f, 0.035f, 0.08f), Palette.Orange, 1);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(new Vector3(side * 0.08f, 0.49f, -0.22f), 0.032f, Palette.Ink, 1);
    }
}
