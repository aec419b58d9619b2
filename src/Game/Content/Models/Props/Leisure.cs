/*
 * Builds deck props from simple shapes, with y = 0 as the ground for those that stand on it. The
 * methods are independent of one another and write straight into the mesh passed in, in the frame
 * that the caller has set. Colours left null fall back to the palette. Lamp changes the mesh's
 * emission on the way and has to set it back, since the value applies to whatever is added next.
 */
namespace Driftrow.Content.Models.Props;

/// <summary>Deck props: parasol, towel, lamp, bunting, life ring and deck chair.</summary>
public static class Leisure
{
    private static readonly Color[] flags = [Color.Hex(0xFF6F61), Palette.Yellow, Palette.Aqua, Palette.Cream, Color.Hex(0x8BD450)];

    public static void Parasol(MeshBuilder mesh, Color? color = null)
    {
        // The number must be even, or two panels of the same colour would meet where the last side
        // joins the first.
        const int Panels = 10;
        var tint = color ?? Palette.Aqua;
        mesh.Slab(Vector3.Zero, new Vector3(0.5f, 0.12f, 0.5f), Palette.Beam, 0.04f);
        mesh.Tube([new Vector3(0, 0.1f, 0), new Vector3(0, 2.2f, 0)], _ => 0.055f, Palette.Cream, 6);
        using (mesh.At(new Vector3(0, 1.95f, 0), new Vector3(-8, 0, 0)))
        {
            // Ring 0 is the short rim band, slightly darker than the rest. The underside asks for
            // ring 1 to get the plain colour before darkening it.
            Color Panel(int ring, int side) => (side % 2 == 0 ? tint : Color.Hex(0xFFF6E2)).Shade(ring == 0 ? 0.95f : 1);
            mesh.Lathe([new(1.46f, -0.16f), new(1.5f, 0), new(0.9f, 0.38f), new(0, 0.62f)], Panel, Panels);
            // The underside: the profile runs downwards, so that its faces point down.
            mesh.Lathe([new(0, 0.55f), new(1.46f, -0.12f)], (_, side) => Panel(1, side).Shade(0.7f), Panels);
            mesh.Ball(new Vector3(0, 0.64f, 0), 0.1f, Palette.Yellow, 1);
        }
    }

    public static void Towel(MeshBuilder mesh, Color? color = null)
    {
        const int Stripes = 7;
        for (var i = 0; i < Stripes; i++)
        {
            // The integer division gives 3, so the stripes are centred at -0.6 to 0.6. An odd
            // number of stripes puts the main colour on both outer edges.
            var x = (i - (Stripes / 2)) * 0.2f;
            mesh.Slab(new Vector3(x, 0, 0), new Vector3(0.2f, 0.05f, 2.3f), i % 2 == 0 ? color ?? Palette.Coral : Palette.Cream, 0);
        }
    }

    public static void Lamp(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(0.34f, 0.14f, 0.34f), Color.Hex(0x8D5A35), 0.04f);
        mesh.Lathe([new(0.07f, 0.1f), new(0.06f, 1.75f)], Color.Hex(0xA66B3D), 6);
        // Only the glass between the post and the roof glows, so emission is switched on just for
        // this one shape.
        mesh.Emission = 1;
        mesh.Lathe([new(0.14f, 1.7f), new(0.19f, 2)], Color.Hex(0xFFE58A), 6);
        mesh.Emission = 0;
        mesh.Frustum(new Vector3(0, 2, 0), bottomRadius: 0.27f, topRadius: 0.03f, height: 0.2f, Color.Hex(0x2E8F97), sides: 6);
    }

    /// <summary>Flags on a slack line between two points.</summary>
    public static void Bunting(MeshBuilder mesh, Vector3 from, Vector3 to, int count)
    {
        // The sag is zero at both ends and 0.5 in the middle, whatever the span. With a count of 4
        // the joints hang 0, 0.375, 0.5, 0.375 and 0 below the straight line.
        Vector3 PointAt(float fraction) => Vector3.Lerp(from, to, fraction) - new Vector3(0, 2 * fraction * (1 - fraction), 0);
        for (var i = 0; i < count; i++)
        {
            var (start, end) = (PointAt(i / (float)count), PointAt((i + 1f) / count));
            mesh.Tube([start, end], _ => 0.018f, Palette.Cream, 3);
            var (left, right) = (Vector3.Lerp(start, end, 0.15f), Vector3.Lerp(start, end, 0.85f));
            var tip = ((start + end) / 2) - new Vector3(0, 0.42f, 0.05f);
            // The two triangles have opposite corner orders, so the flag has a face on either
            // side.
            mesh.Triangle(left, tip, right, flags[i % flags.Length]);
            mesh.Triangle(right, tip, left, flags[i % flags.Length]);
        }
    }

    /// <summary>
    /// The integer division groups the 12 parts in pairs, which gives six bands of alternating
    /// colour. The number of parts must stay a multiple of 4 for the colours to alternate across
    /// the seam too.
    /// </summary>
    public static void LifeRing(MeshBuilder mesh) =>
        mesh.Ring(
            new Vector3(0, 0.13f, 0),
            radius: 0.62f,
            thickness: 0.17f,
            part => part / 2 % 2 == 0 ? Color.Hex(0xFF6B57) : Color.Hex(0xFFF6EA),
            parts: 12
        );

    /// <summary>A deck chair that faces -z.</summary>
    public static void Chair(MeshBuilder mesh, Color? color = null)
    {
        var cloth = color ?? Palette.Teal;
        foreach (var side in new[] { -0.42f, 0.42f })
        {
            mesh.Tube(
                [new Vector3(side, 0, -0.7f), new Vector3(side, 0.42f, 0.05f), new Vector3(side, 1.05f, 0.6f)],
                _ => 0.05f,
                Palette.Post,
                4
            );
            mesh.Tube([new Vector3(side, 0, 0.6f), new Vector3(side, 0.45f, 0)], _ => 0.05f, Palette.Post, 4);
        }

        // Only the right edge is listed, from front to top, and Left mirrors it. The first strip
        // is the seat and the second the back, shaded 1.08 to set it apart.
        Vector3[] seat = [new(0.4f, 0.2f, -0.48f), new(0.4f, 0.34f, 0.03f), new(0.4f, 1.05f, 0.6f)];
        Vector3 Left(Vector3 point) => point with { X = -point.X };
        for (var i = 0; i < 2; i++)
            mesh.Cloth(Left(seat[i + 1]), seat[i + 1], seat[i], Left(seat[i]), cloth.Shade(1 + (0.08f * i)));
    }
}
