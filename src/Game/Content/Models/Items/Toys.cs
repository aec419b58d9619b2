/*
 * Builds a balloon on a string and a striped parasol, both rising along y from the grip, and lists
 * them by skin id for lookup.
 */
namespace Driftrow.Content.Models.Items;

/// <summary>Meshes of the toys that helpers hold as skins. The origin is the grip.</summary>
public static class Toys
{
    /// <summary>
    /// Must be even, because Parasol colours panels by the parity of their index: with 13, panels
    /// 12 and 0 would touch and both be aqua.
    /// </summary>
    private const int Panels = 12;

    /// <summary>All toys, keyed by skin id.</summary>
    public static IReadOnlyDictionary<string, Action<MeshBuilder>> All { get; } =
        new Dictionary<string, Action<MeshBuilder>> { ["Balloon"] = Balloon, ["Parasol"] = Parasol };

    public static void Balloon(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        // The string ends at 1.02, inside the knot that spans 0.98 to 1.07, so no gap shows.
        mesh.Tube([Vector3.Zero, new(0.04f, 0.4f, 0), new(-0.03f, 0.8f, 0), new(0, 1.02f, 0)], static _ => 0.016f, Palette.White, 4);
        mesh.Frustum(new Vector3(0, 0.98f, 0), bottomRadius: 0.09f, topRadius: 0.02f, height: 0.09f, Palette.Coral, sides: 8);
        mesh.Ball(new Vector3(0, 1.5f, 0), new Vector3(0.42f, 0.5f, 0.42f), Palette.Coral, 4);
        mesh.Ball(new Vector3(-0.16f, 1.7f, -0.31f), new Vector3(0.08f, 0.12f, 0.05f), Palette.White, 2);
    }

    public static void Parasol(MeshBuilder mesh)
    {
        // Reaches from -0.3, below the hand, to 1.8, where the canopy has its tip.
        mesh.Frustum(new Vector3(0, -0.3f, 0), bottomRadius: 0.035f, topRadius: 0.035f, height: 2.1f, Palette.CutWood, sides: 6);
        mesh.Lathe(
            [new(0.98f, 1.42f), new(0.62f, 1.66f), new(0, 1.8f)],
            static (_, side) => side % 2 == 0 ? Palette.Aqua : Palette.White,
            Panels
        );
        mesh.Ball(new Vector3(0, 1.82f, 0), 0.07f, Palette.Yellow, 1);
    }
}
