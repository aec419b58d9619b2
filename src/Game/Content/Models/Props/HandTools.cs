/*
 * Builds hand-held tools into the caller's MeshBuilder. Each tool is modelled upright along y
 * inside a frame that tips it over by Forward, and that frame lasts until the method returns.
 * Handle draws the shared shaft up to the height it is given, and the head is then placed around
 * that height.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Content.Models.Props;

/// <summary>Tools as a hand holds them: the handle lies along the forward axis, and the hand near its beginning.</summary>
public static class HandTools
{
    private static readonly Vector3 Forward = new(90, 0, 0);

    public static void Axe(MeshBuilder mesh, Color? head = null)
    {
        using var _ = mesh.At(Vector3.Zero, Forward);
        Handle(mesh, 1.05f);
        var metal = head ?? Palette.Steel;
        mesh.Box(new Vector3(0, 0.74f, 0), new Vector3(0.16f, 0.26f, 0.2f), metal.Shade(0.88f), 0.03f);
        // The blade starts at 0.87, which is the 0.74 of the box plus half its height of 0.26, and
        // its profile grows sideways out of the box.
        using (mesh.At(new Vector3(0, 0.87f, -0.08f), new Vector3(-90, 0, 0)))
        {
            mesh.Turned([new(0.11f, 0), new(0.24f, 0.24f), new(0.2f, 0.34f), new(0, 0.36f)], metal, 4);
        }
    }

    public static void Hammer(MeshBuilder mesh, Color? head = null)
    {
        using var _ = mesh.At(Vector3.Zero, Forward);
        Handle(mesh, 0.8f);
        mesh.Box(new Vector3(0, 0.68f, 0), new Vector3(0.24f, 0.24f, 0.5f), head ?? Palette.Steel, 0.05f);
    }

    /// <summary>A landing net on a long pole.</summary>
    public static void Net(MeshBuilder mesh, Color? hoop = null)
    {
        using var _ = mesh.At(Vector3.Zero, Forward);
        Handle(mesh, 1.25f);
        // The hoop's near edge lies at 1.55 - 0.33 = 1.22, so it overlaps the handle, which ends
        // at 1.25.
        using (mesh.At(new Vector3(0, 1.55f, 0), new Vector3(90, 0, 0)))
        {
            mesh.Ring(Vector3.Zero, 0.33f, 0.045f, _ => hoop ?? Palette.Teal, 12, 5);
            using (mesh.At(Vector3.Zero, new Vector3(180, 0, 0)))
            {
                mesh.Turned([new(0.32f, 0), new(0.27f, 0.2f), new(0.13f, 0.36f), new(0, 0.4f)], Palette.Rope, 8);
            }
        }
    }

    public static void Scythe(MeshBuilder mesh, Color? blade = null)
    {
        using var _ = mesh.At(Vector3.Zero, Forward);
        Handle(mesh, 1.2f);
        var metal = blade ?? Palette.Steel;
        // The radius falls from 0.0935 at way 0 to 0.0085 at way 1, so the blade narrows almost to
        // a point.
        mesh.Tube([new(0, 1.13f, 0), new(-0.3f, 1.24f, 0), new(-0.62f, 1.18f, 0), new(-0.86f, 0.98f, 0)], way => 0.085f * (1.1f - way), metal, 4);
    }

    /// <summary>An oar that is also good against sharks.</summary>
    public static void Paddle(MeshBuilder mesh, Color? blade = null)
    {
        using var _ = mesh.At(Vector3.Zero, Forward);
        Handle(mesh, 0.9f);
        mesh.Box(new Vector3(0, 0.8f, 0), new Vector3(0.34f, 0.6f, 0.08f), blade ?? Palette.Coral, 0.04f);
    }

    private static void Handle(MeshBuilder mesh, float length)
    {
        // The shaft begins 0.18 below the origin, and adding 0.18 to its height puts the top
        // exactly at length.
        mesh.Frustum(new Vector3(0, -0.18f, 0), 0.055f, 0.045f, length + 0.18f, Palette.Beam, 6);
        mesh.Frustum(new Vector3(0, -0.2f, 0), 0.07f, 0.07f, 0.08f, Palette.Rope, 6);
    }
}
