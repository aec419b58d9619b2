/*
 * Supplies clothing as Feature delegates that are sized or placed from the animal they are drawn
 * on. Scarf starts from the shoulders and body width, and the hats from a point on the head or its
 * radii. Each opens a local transform with using, adds its shapes in that space and lets the
 * transform end with the block.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Content.Models.Animals;

/// <summary>Hats and scarves.</summary>
internal static class Wear
{
    /// <summary>A scarf round the neck with one end hanging down; it belongs to the body.</summary>
    public static Feature Scarf(Color color) => (mesh, animal) =>
    {
        var width = animal.BodySize.X * 0.8f;
        var neck = animal.Shoulders + new Vector3(0, 0.03f, 0);
        mesh.Ring(neck, width, 0.105f, _ => color, animal.Detail * 4, 6);
        // The hanging end sits about 1.1 widths from the neck's centre, towards the front and one
        // side, so it lies over the ring instead of inside it.
        using (mesh.At(neck + new Vector3(width * 0.6f, -0.06f, width * 0.92f), new Vector3(-8, 26, 10)))
        {
            mesh.Ball(Vector3.Zero, new Vector3(0.11f, 0.09f, 0.08f), color.Shade(1.05f), 2);
            mesh.Box(new Vector3(0.03f, -0.36f, 0), new Vector3(0.19f, 0.34f, 0.07f), color.Shade(1.08f), 0.025f);
        }
    };

    public static Feature StrawHat(Color band) => (mesh, animal) =>
    {
        // Pitch 90 is the top of the head, and the negative lift sinks the brim so that the hat
        // does not hover.
        using (mesh.At(animal.Head.PointAt(0, 90, -0.08f), new Vector3(-8, 0, 0)))
        {
            mesh.Frustum(Vector3.Zero, 0.46f, 0.43f, 0.05f, Color.Hex(0xFFE08A), 14);
            mesh.Frustum(new Vector3(0, 0.05f, 0), 0.28f, 0.28f, 0.08f, band, 12);
            mesh.Frustum(new Vector3(0, 0.13f, 0), 0.275f, 0.2f, 0.14f, Color.Hex(0xFFE79C), 12);
        }
    };

    public static Feature SailorCap(Color ribbon) => (mesh, animal) =>
    {
        using (mesh.At(animal.Head.PointAt(180, 82, -0.06f), new Vector3(-10, 0, 0)))
        {
            // Each layer starts where the one below ends: 0.08, then 0.17. Changing a height means
            // moving the layers above it.
            mesh.Frustum(Vector3.Zero, 0.25f, 0.25f, 0.08f, ribbon, 12);
            mesh.Frustum(new Vector3(0, 0.08f, 0), 0.26f, 0.33f, 0.09f, Palette.White, 12);
            mesh.Frustum(new Vector3(0, 0.17f, 0), 0.33f, 0.2f, 0.05f, Palette.White, 12);
            mesh.Ball(new Vector3(0, 0.23f, 0), 0.05f, Palette.Red, 1);
        }
    };

    public static Feature Bandana(Color color) => (mesh, animal) =>
    {
        var head = animal.Head;
        // The profile is drawn for a unit sphere and stretched to the head's radii, with 3 percent
        // extra to keep the cloth outside the fur.
        using (mesh.At(head.Center, new Vector3(-8, 0, 0), head.Radii * 1.03f))
        {
            mesh.Turned([new(0.93f, 0.3f), new(0.8f, 0.6f), new(0.5f, 0.87f), new(0, 1)], color, 14);
        }

        // Drawn after the scaled block has ended, so the knot stays round whatever the head's
        // proportions.
        using (mesh.At(head.PointAt(165, 18, 0.04f))) mesh.Ball(Vector3.Zero, 0.09f, color.Shade(0.92f), 2);
    };

    public static Feature Cap(Color color, Color peak) => (mesh, animal) =>
    {
        // The turn of 6 degrees about X dips the front, and the peak with it.
        using (mesh.At(animal.Head.PointAt(0, 90, -0.13f), new Vector3(6, 0, 0)))
        {
            mesh.Turned([new(0.36f, 0), new(0.33f, 0.12f), new(0.2f, 0.22f), new(0, 0.25f)], color, 12);
            mesh.Ball(new Vector3(0, 0.02f, 0.34f), new Vector3(0.25f, 0.035f, 0.2f), peak, 3);
            mesh.Ball(new Vector3(0, 0.25f, 0), 0.04f, peak, 1);
        }
    };
}
