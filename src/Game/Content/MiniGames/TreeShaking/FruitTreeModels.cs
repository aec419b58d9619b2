/*
 * Draws the planter and a trunk and crown for each of the two trees. TreeShakeContent sets the
 * crown on the trunk at PalmHeight or MangoHeight, and the trunks are built to the same constants,
 * so a changed height moves both together.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Nature;

namespace Driftrow.Content.MiniGames.TreeShaking;

/// <summary>The meshes of the tree shake game. A trunk has its base at the origin; a crown has its origin at the trunk's top.</summary>
public static class FruitTreeModels
{
    public const float PalmHeight = 3.9f;
    public const float MangoHeight = 3.3f;

    /// <summary>A wooden tub with earth.</summary>
    public static void Planter(MeshBuilder mesh)
    {
        // The profile climbs the outside, crosses the rim and drops 0.08 inside, where the domed
        // earth closes the tub.
        mesh.Lathe(
            [new(0.5f, 0), new(0.58f, 0.3f), new(0.5f, 0.3f), new(0.5f, 0.22f)],
            static (_, side) => Palette.Beam.Shade(side % 2 == 0 ? 1.12f : 1),
            12
        );
        // Lies just outside the sloping wall, whose radius is about 0.527 at height 0.1, so the
        // band isn't hidden in the wood.
        mesh.Lathe([new(0.545f, 0.1f), new(0.57f, 0.19f)], Palette.Aqua, 12);
        mesh.Lathe([new(0.51f, 0.23f), new(0, 0.34f)], Palette.Grass, 12);
    }

    public static void PalmTrunk(MeshBuilder mesh)
    {
        const int Joints = 8;
        const float Step = PalmHeight / Joints;
        for (var joint = 0; joint < Joints; joint++)
        {
            var radius = 0.29f - (0.014f * joint);
            // The sine is 0 for the first and last joint, so the trunk bulges in the middle but
            // ends straight below the crown.
            var bend = new Vector3(0.1f * MathF.Sin(MathF.PI * joint / (Joints - 1)), joint * Step, 0);
            // Each joint is wider at its top than the next one is at its foot, which gives the
            // ringed bark.
            mesh.Frustum(bend, radius * 0.82f, radius * 1.1f, Step, Palette.Bark.Shade(joint % 2 == 0 ? 1.04f : 0.93f), 8);
        }
    }

    public static void PalmCrown(MeshBuilder mesh)
    {
        mesh.Sway = 0.02f;
        mesh.Ball(Vector3.Zero, 0.3f, Palette.LeafDark, 1);
        for (var frond = 0; frond < 12; frond++)
        {
            var isUpper = frond % 2 == 0;
            // Fronds are 30 degrees apart and stray by up to 6, so neighbours keep at least 18
            // degrees between them.
            using (mesh.At(0, 0.1f, 0, (frond * 30) + mesh.Between(-6, 6)))
            {
                Palms.Frond(mesh, isUpper ? 1.65f : 1.95f, isUpper ? 66 : 40, isUpper ? Palette.LeafLight : mesh.Vary(Palette.Leaf, 0.08f));
            }
        }
    }

    public static void MangoTrunk(MeshBuilder mesh)
    {
        mesh.Lathe(
            [new(0.36f, 0), new(0.24f, 0.7f), new(0.19f, MangoHeight)],
            static (_, side) => Palette.Bark.Shade(side % 2 == 0 ? 1 : 0.92f)
        );
        for (var branch = 0; branch < 3; branch++)
        {
            // Each branch starts 0.15 higher and 120 degrees further round. The highest tip is at
            // 2.2 + 1.1 = 3.3, level with the crown's origin.
            using (mesh.At(0, 1.9f + (branch * 0.15f), 0, 70 + (branch * 120)))
            {
                mesh.Tube(
                    [Vector3.Zero, new Vector3(0, 0.45f, 0.45f), new Vector3(0, 1.1f, 0.65f)],
                    static along => 0.13f - (0.05f * along),
                    Palette.Bark
                );
            }
        }
    }

    public static void MangoCrown(MeshBuilder mesh)
    {
        mesh.Sway = 0.015f;
        mesh.Ball(new Vector3(0, 0.95f, 0), new Vector3(0.95f, 0.8f, 0.95f), Palette.LeafLight, detail: 2, roughness: 0.07f);
        for (var tuft = 0; tuft < 6; tuft++)
        {
            // A tuft's offset equals its radius, so the six meet at the trunk's axis and leave no
            // hole, while their heights alternate between 0.3 and 0.45.
            using (mesh.At(0, 0.3f + (tuft % 2 * 0.15f), 0, tuft * 60))
                mesh.Ball(new Vector3(0, 0, 0.66f), radius: 0.66f, mesh.Vary(Palette.Leaf, 0.08f), detail: 2, roughness: 0.07f);
        }
    }
}
