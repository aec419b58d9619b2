/*
 * Builds the flagpole in three variants that differ in cloth, metal and number of stars. Flag does
 * the work, and Along gives the wavy centre line that both the cloth, through Edge, and the stars
 * follow. The pole is added before the sway is set, so that it stays rigid.
 */
namespace Driftrow.Content.Models.Raft;

/// <summary>The flag at the player's start position, in one variant per prestige level.</summary>
public static class Pennants
{
    private const float Height = 3;

    public static void First(MeshBuilder mesh) => Flag(mesh, Palette.Coral, Palette.Post, 1);

    public static void Second(MeshBuilder mesh) => Flag(mesh, Palette.Aqua, Palette.Steel, 2);

    public static void Third(MeshBuilder mesh) => Flag(mesh, Palette.Purple, Palette.Gold, 3);

    private static void Flag(MeshBuilder mesh, Color cloth, Color metal, int stars)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 0.16f, topRadius: 0.12f, height: 0.14f, Palette.Beam, sides: 8);
        mesh.Tube([Vector3.Zero, new Vector3(0, Height, 0)], static _ => 0.05f, metal, 7);
        mesh.Ball(new Vector3(0, Height + 0.05f, 0), 0.11f, metal, 2);
        mesh.Sway = 0.04f;
        const int Folds = 6;
        for (var i = 0; i < Folds; i++)
        {
            // The end of one fold is computed like the start of the next, so the strips join.
            var (from, to) = (Edge(i / (float)Folds), Edge((i + 1) / (float)Folds));
            mesh.Cloth(from.Low, to.Low, to.High, from.High, cloth.Shade(i % 2 == 0 ? 1 : 1.08f));
        }

        for (var i = 0; i < stars; i++)
        {
            // A star is added on either face of the cloth, 0.03 from its centre line.
            foreach (var side in new[] { -1, 1 })
                mesh.Ball(Along(0.16f + (0.2f * i)) + new Vector3(0, 0, side * 0.03f), new Vector3(0.09f, 0.09f, 0.02f), Palette.Yellow, 1);
        }

        mesh.Sway = 0;
    }

    private static Vector3 Along(float fraction) => new(0.05f + (1.3f * fraction), Height - 0.42f, 0.1f * MathF.Sin(fraction * 7));

    private static (Vector3 Low, Vector3 High) Edge(float fraction)
    {
        // The cloth narrows from 0.72 high at the pole to 0.144 at the free end.
        var half = new Vector3(0, 0.36f * (1 - (0.8f * fraction)), 0);
        return (Along(fraction) - half, Along(fraction) + half);
    }
}
