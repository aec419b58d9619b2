/*
 * Builds the catchable shellfish from balls, tubes, lathes and the eyes and fins of FishModels.
 * Crab, octopus and lobster are split into a body recipe and one for limbs or tail, while the
 * starfish is a single mesh. Each public recipe first calls UseSmoothShading, because shading and
 * emission are state of the builder that applies to the shapes added afterwards. Paired features
 * are mirrored by looping over sides, along z for the crab and along x for the lobster's limbs.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames;

/// <summary>The meshes of the catchable crab, octopus, lobster and starfish. They swim along z and look the same from both sides.</summary>
public static class ShellfishModels
{
    private static readonly Color crabRed = Color.Hex(0xF2503C);
    private static readonly Color octopusOrange = Color.Hex(0xFFA468);
    private static readonly Color lobsterRed = Color.Hex(0xE0432F);
    private static readonly float[] sides = [-1, 1];

    public static void Crab(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        mesh.Ball(Vector3.Zero, new Vector3(0.48f, 0.45f, 0.72f), crabRed, 2);
        foreach (var side in sides)
            FishModels.Eyes(mesh, new Vector3(0.14f, 0.52f, side * 0.24f), 0.2f);
    }

    public static void CrabLimbs(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        foreach (var side in sides)
        {
            mesh.Tube([new(0, 0, side * 0.6f), new(0, 0.15f, side * 0.95f), new(0, 0.5f, side * 1.02f)], static _ => 0.1f, crabRed, 4);
            // The claw sits at the end point of the arm's tube; move both together.
            Claw(mesh, new Vector3(0, 0.5f, side * 1.02f), 0, crabRed.Shade(1.12f));
            for (var leg = 0; leg < 3; leg++)
            {
                // The outer legs reach further but end higher: the feet lie at 0.49, 0.77 and 1.05
                // along z, and at -0.82, -0.68 and -0.54 in height. This fans them out when seen
                // from the side.
                var reach = side * (0.45f + (leg * 0.26f));
                mesh.Tube(
                    [new(0, -0.15f, reach * 0.6f), new(0, -0.42f + (leg * 0.1f), reach), new(0, -0.82f + (leg * 0.14f), reach * 1.08f)],
                    static t => 0.09f - (0.05f * t),
                    crabRed.Shade(0.92f),
                    4
                );
            }
        }
    }

    public static void Octopus(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        mesh.Ball(new Vector3(0, 0.45f, 0), new Vector3(0.62f, 0.72f, 0.68f), octopusOrange, 3);
        foreach (var side in sides)
            FishModels.Eyes(mesh, new Vector3(0.52f, 0.4f, side * 0.25f), 0.2f);
    }

    public static void OctopusArms(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        for (var arm = 0; arm < 8; arm++)
        {
            // Eight steps of 45 degrees close the circle. The start at 22, about half a step,
            // keeps the arms off the x and z axes.
            using var turned = mesh.At(0, 0, 0, 22 + (arm * 45));
            mesh.Tube(
                [new(0, 0, 0.3f), new(0, -0.5f, 0.48f), new(0, -0.8f, 0.78f), new(0, -0.62f, 1.05f)],
                static t => 0.19f - (0.15f * t),
                octopusOrange.Shade(arm % 2 == 0 ? 1.12f : 0.95f),
                4
            );
        }
    }

    public static void Lobster(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        mesh.Ball(new Vector3(0, 0, 0.3f), new Vector3(0.36f, 0.38f, 0.62f), lobsterRed, 2);
        FishModels.Eyes(mesh, new Vector3(0.2f, 0.26f, 0.62f), 0.16f);
        foreach (var side in sides)
        {
            // The side shifts the wrist in height as well as in x, to 0.2 and -0.48, so that
            // neither claw hides the other in side view. The pitches of 76 and 104 degrees tilt
            // the upper claw up and the lower one down.
            var wrist = new Vector3(side * 0.35f, (side * 0.34f) - 0.14f, 1.05f);
            mesh.Tube([new(0, -0.15f, 0.5f), wrist], static _ => 0.1f, lobsterRed, 4);
            Claw(mesh, wrist, 90 - (side * 14), lobsterRed.Shade(1.15f));
            mesh.Tube(
                [new(side * 0.1f, 0.3f, 0.75f), new(side * 0.2f, 0.85f, 0.7f), new(side * 0.3f, 1, 0.2f - (side * 0.15f))],
                static _ => 0.035f,
                Palette.Orange,
                3
            );
            for (var leg = 0; leg < 3; leg++)
                mesh.Tube([new(0, -0.2f, leg * 0.22f), new(side * 0.3f, -0.65f, (leg * 0.24f) - 0.15f)], static _ => 0.05f, lobsterRed, 3);
        }
    }

    public static void LobsterTail(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        for (var ring = 0; ring < 3; ring++)
        {
            // The rings shrink from 0.35 to 0.25 and sit 0.3 apart, so they overlap. The squared
            // term bends the tail progressively downwards, by 0, 0.04 and 0.16.
            mesh.Ball(
                new Vector3(0, -0.04f * ring * ring, -0.32f - (ring * 0.3f)),
                0.35f - (ring * 0.05f),
                lobsterRed.Shade(ring % 2 == 0 ? 1.15f : 1),
                1
            );
        }

        foreach (var lean in new[] { 85, 120, 155 })
            FishModels.Fin(mesh, new Vector3(0, -0.2f, -1.05f), lean, new Vector2(0.16f, 0.28f), Palette.Orange);
    }

    public static void Starfish(MeshBuilder mesh)
    {
        UseSmoothShading(mesh);
        mesh.Ball(Vector3.Zero, new Vector3(0.3f, 0.5f, 0.5f), Palette.Coral, 2);
        for (var arm = 0; arm < 5; arm++)
        {
            // Turning about x spreads the arms in the y-z plane, the one seen from the side, and
            // the x scale flattens them.
            using var turned = mesh.At(Vector3.Zero, new Vector3(arm * 72, 0, 0), new Vector3(0.65f, 1, 1));
            mesh.Lathe([new(0.4f, 0.15f), new(0.14f, 1), new(0, 1.12f)], Palette.Coral, 6);
            // Scaled by 0.65, the spot reaches 0.21 to either side while the arm is only about
            // 0.16 thick there, so it shows on both faces.
            mesh.Ball(new Vector3(0, 0.66f, 0), new Vector3(0.32f, 0.08f, 0.08f), Palette.Cream, 1);
        }

        foreach (var side in sides)
            FishModels.Eyes(mesh, new Vector3(0.24f, 0.05f, side * 0.19f), 0.16f);
    }

    private static void UseSmoothShading(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        mesh.Emission = 0.08f;
    }

    /// <summary>An open pincer that points up, or forward when it is pitched by 90 degrees.</summary>
    private static void Claw(MeshBuilder mesh, Vector3 wrist, float pitch, Color color)
    {
        foreach (var side in sides)
        {
            // The two halves share the wrist and lean 26 degrees either way. Each ball starts 0.1
            // behind the wrist, which hides the joint with the arm.
            using var turned = mesh.At(wrist, new Vector3(pitch + (side * 26), 0, 0));
            mesh.Ball(new Vector3(0, 0.28f, 0), new Vector3(0.18f, 0.38f, 0.18f), color, 1);
        }
    }
}
