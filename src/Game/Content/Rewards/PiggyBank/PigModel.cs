/*
 * Models the pig from ellipsoids, lathed profiles and a tube. Whole adds the parts in order: the
 * body, the face, the legs, the tail and the coin slot. PigStage breaks the result of Whole into
 * shards, but draws the cracks on Body alone. Body sets the builder's smoothing and emission for
 * the parts that follow, and Slot comes last because it turns smoothing off for the coin.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.Rewards;

/// <summary>The mesh of the porcelain pig, centred on the origin and facing +z.</summary>
public static class PigModel
{
    /// <summary>
    /// The body's triangles are also what the fracturer divides, so this value affects the outline
    /// of the shards and cracks as well as the triangle count.
    /// </summary>
    private const int Detail = 9;

    private static readonly Color pink = Color.Hex(0xFFA3B8);
    private static readonly Color darkPink = Color.Hex(0xF7789A);
    /// <summary>
    /// The face is placed relative to this ellipsoid and follows a change of its radii. The legs,
    /// tail and slot have fixed coordinates and would need adjusting by hand.
    /// </summary>
    private static readonly Ellipsoid body = new(Vector3.Zero, new Vector3(1.25f, 1.15f, 1.45f));

    public static void Whole(MeshBuilder mesh)
    {
        Body(mesh);
        Face(mesh);
        foreach (var side in Faces.Sides)
        {
            foreach (var end in Faces.Sides)
            {
                // The profile is 1 high, so a leg reaches from y -1.4 to -0.4, where its open top
                // is hidden inside the body.
                using (mesh.At(side * 0.56f, -1.4f, end * 0.62f))
                    mesh.Lathe([new(0, 0), new(0.25f, 0), new(0.3f, 0.07f), new(0.33f, 0.3f), new(0.37f, 0.65f), new(0.3f, 1)], pink, 14);
            }
        }

        // The 16 points form a corkscrew: 15 steps of 0.7 radians make about 1.7 turns, while z
        // runs from -1.3 to about -1.83.
        mesh.Tube(
            [
                .. Enumerable
                    .Range(0, 16)
                    .Select(static i => new Vector3(
                        0.16f * MathF.Sin(i * 0.7f),
                        0.4f + (0.16f * MathF.Cos(i * 0.7f)),
                        -1.3f - (i * 0.035f)
                    )),
            ],
            static _ => 0.06f,
            darkPink
        );
        Slot(mesh);
    }

    /// <summary>Builds only the body, the surface on which the cracks are drawn.</summary>
    public static void Body(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        mesh.Emission = 0.25f;
        mesh.Ball(body.Center, body.Radii, pink, Detail);
    }

    private static void Face(MeshBuilder mesh)
    {
        // The negative lift sinks the snout into the body to hide its open end. The quarter turn
        // below points the lathe's axis outwards, and the x scale widens the snout.
        using (body.AtSurface(mesh, yaw: 0, pitch: -10, lift: -0.12f))
        using (mesh.At(Vector3.Zero, new Vector3(90, 0, 0), new Vector3(1.25f, 1, 1)))
        {
            mesh.Lathe([new(0.4f, 0), new(0.38f, 0.3f), new(0.35f, 0.38f), new(0.28f, 0.42f), new(0, 0.43f)], darkPink, 20);
            foreach (var side in Faces.Sides)
                mesh.Ball(new Vector3(side * 0.13f, 0.42f, 0), new Vector3(0.055f, 0.03f, 0.11f), Color.Hex(0xA33A5C), 3);
        }

        foreach (var side in Faces.Sides)
        {
            using (body.AtSurface(mesh, side * 26, 17, -0.02f))
            {
                mesh.Ball(Vector3.Zero, new Vector3(0.125f, 0.165f, 0.08f), Palette.Ink, 4);
                // The offset is not multiplied by side, so the glint sits on the same side of both
                // eyes.
                mesh.Ball(new Vector3(0.04f, 0.06f, 0.06f), 0.045f, Palette.White, 2);
            }

            mesh.BallPatch(body.Center, body.Radii, Color.Hex(0xFF839E), new Vector2(side * 42, -6), new Vector2(9, 7));
            using (body.AtSurface(mesh, side * 48, 50, -0.08f))
            using (mesh.At(Vector3.Zero, new Vector3(95, 0, 0), new Vector3(1, 1, 0.5f)))
            {
                mesh.Lathe(
                    [new(0.36f, 0), new(0.41f, 0.16f), new(0.35f, 0.34f), new(0.2f, 0.5f), new(0.08f, 0.56f), new(0, 0.57f)],
                    darkPink,
                    12
                );
            }
        }
    }

    /// <summary>Builds the coin slot on the pig's back, with a coin halfway in.</summary>
    private static void Slot(MeshBuilder mesh)
    {
        // The top of this dark ellipsoid is at y 1.17, just above the body's 1.15, so only a thin
        // strip shows.
        mesh.Ball(new Vector3(0, 1.1f, -0.1f), new Vector3(0.11f, 0.07f, 0.5f), Color.Hex(0x8A2F4E), 3);
        mesh.Smooth = false;
        // The turn lays the lathe's axis along x. The coin is 0.1 thick, so the x offset of 0.05
        // centres it over the slot.
        using (mesh.At(new Vector3(0.05f, 1.32f, -0.1f), new Vector3(0, 0, 90)))
        {
            mesh.Lathe(
                [
                    new(0, 0.015f),
                    new(0.29f, 0.015f),
                    new(0.31f, 0),
                    new(0.39f, 0),
                    new(0.39f, 0.1f),
                    new(0.31f, 0.1f),
                    new(0.29f, 0.085f),
                    new(0, 0.085f),
                ],
                Palette.Gold,
                20
            );
        }
    }
}
