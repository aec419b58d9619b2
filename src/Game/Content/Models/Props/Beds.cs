/*
 * Builds a raised bed and a flower bed with two rows of four plants. Planted draws the bed and
 * then calls the given action once per plant, with the origin moved to the soil, so another crop
 * needs only an action that draws one plant.
 */
using Driftrow.Content.Models.Nature;

namespace Driftrow.Content.Models.Props;

/// <summary>Raised garden beds, 3 by 1.7 units, empty or planted.</summary>
public static class Beds
{
    public static void Bed(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(3, 0.34f, 1.7f), Color.Hex(0xB87440), 0.07f);
        mesh.Slab(new Vector3(0, 0.3f, 0), new Vector3(2.66f, 0.07f, 1.36f), Palette.Soil, 0.03f);
    }

    public static void Flowers(MeshBuilder mesh) =>
        Planted(mesh, column => Plants.Flower(mesh, column % 2 == 0 ? Palette.Pink : Palette.Yellow, 0.5f));

    private static void Planted(MeshBuilder mesh, Action<int> plant)
    {
        Bed(mesh);
        // Set after the bed is drawn, so that only the plants sway.
        mesh.Sway = 0.03f;
        mesh.SwayFrom = 0.4f;
        for (var column = 0; column < 4; column++)
        {
            foreach (var row in new[] { -0.34f, 0.34f })
            {
                // Columns stand at -1.02, -0.34, 0.34 and 1.02; height 0.36 is just below the
                // soil's top at 0.37, so stems show no gap.
                using (mesh.At(-1.02f + (column * 0.68f), 0.36f, row, mesh.Between(0, 360)))
                    plant(column);
            }
        }

        mesh.Sway = 0;
    }
}
