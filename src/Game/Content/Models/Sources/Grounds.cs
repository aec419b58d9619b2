/*
 * Draws the sources that stand on land: a hen house, two nests on stands, ore veins and a grape
 * frame. Each public method is a recipe that SourceCatalog picks by resource and Shape.Of runs on
 * a new builder. The egg recipes build their own stand and leave the straw and eggs to Nest, while
 * Silver and Gold differ only in the metal they pass to Vein. Parts are placed with mesh.At, and
 * the end of its using scope ends the placement.
 */
using Driftrow.Content.Models.Items;
using static ResourceManager.Type;

namespace Driftrow.Content.Models.Sources;

/// <summary>Nests, veins of ore and vines.</summary>
public static class Grounds
{
    private static readonly Color ore = Color.Hex(0x7D6C80);

    /// <summary>A small hen house with an egg in its straw.</summary>
    public static void Egg(MeshBuilder mesh)
    {
        foreach (var x in new[] { -0.65f, 0.65f })
            mesh.Slab(new Vector3(x, 0, 0.2f), new Vector3(0.16f, 0.4f, 0.9f), Palette.Post, 0);
        // A slab is placed by the middle of its underside. The walls start at 0.38, just inside
        // the 0.4 high legs, and end at 0.38 + 0.95 = 1.33, where the roof is placed, so these
        // heights have to change together.
        mesh.Slab(new Vector3(0, 0.38f, 0.2f), new Vector3(1.7f, 0.95f, 1.2f), Palette.Coral, 0.05f);
        // The front wall lies at 0.2 - 1.2 / 2 = -0.4. The door spans -0.45 to -0.39, so it stands
        // out instead of sharing the wall's plane.
        mesh.Slab(new Vector3(0, 0.5f, -0.42f), new Vector3(0.7f, 0.62f, 0.06f), Palette.Ink, 0);
        using (mesh.At(0, 1.33f, 0.2f))
            Huts.HutKit.GableRoof(mesh, width: 2, depth: 1.6f, rise: 0.6f, Palette.Yellow, Palette.Coral);
        using (mesh.At(new Vector3(0, 0.02f, -0.75f), new Vector3(28, 0, 0)))
            mesh.Slab(new Vector3(0, 0, 0), new Vector3(0.5f, 0.06f, 0.75f), Palette.Post, 0);
        using (mesh.At(0.75f, 0, -0.8f))
            Nest(mesh, EGG, 0.38f, 1);
    }

    /// <summary>A nest on a mooring post.</summary>
    public static void SeagullEgg(MeshBuilder mesh)
    {
        for (var i = 0; i < 3; i++)
        {
            using (mesh.At(0, 0, 0, i * 120))
                mesh.Frustum(
                    new Vector3(0, 0, 0.26f),
                    bottomRadius: 0.24f,
                    topRadius: 0.22f,
                    1.1f - (i * 0.2f),
                    Palette.Bark.Shade(1 - (i * 0.05f)),
                    sides: 7,
                    Palette.CutWood
                );
        }

        // The posts reach 0.26 + 0.24 = 0.5 from the middle, so the rope at 0.52 runs just outside
        // them. Its top at 0.68 stays below the shortest post, which is 0.7 high.
        mesh.Lathe([new(0.52f, 0.5f), new(0.52f, 0.68f)], Palette.Rope, 9);
        using (mesh.At(0, 1.05f, 0.1f))
            Nest(mesh, SEAGULLEGG, 0.55f, 2);
    }

    /// <summary>A large nest on a rock.</summary>
    public static void EagleEgg(MeshBuilder mesh)
    {
        mesh.Lathe(
            [new(1.25f, 0), new(0.95f, 0.7f), new(0.75f, 1.3f)],
            (ring, side) => (ring == 0 ? Palette.Stone : Palette.StoneLight).Shade(side % 2 == 0 ? 1.04f : 0.93f),
            8
        );
        mesh.Disc(new Vector3(0, 1.3f, 0), 0.75f, Palette.StoneLight);
        using (mesh.At(0, 1.25f, 0))
            Nest(mesh, EAGLEEGG, 0.8f, 3);
    }

    public static void Silver(MeshBuilder mesh) => Vein(mesh, Color.Hex(0xDCE8F0));

    public static void Gold(MeshBuilder mesh) => Vein(mesh, Palette.Gold);

    /// <summary>Vines on a frame with ripe grapes.</summary>
    public static void Grape(MeshBuilder mesh)
    {
        foreach (var x in new[] { -1.25f, 1.25f })
            mesh.Frustum(new Vector3(x, 0, 0), bottomRadius: 0.1f, topRadius: 0.08f, height: 1.9f, Palette.Post, sides: 6);
        mesh.Tube([new Vector3(-1.45f, 1.75f, 0), new Vector3(1.45f, 1.75f, 0)], _ => 0.06f, Palette.Beam, 5);
        for (var i = 0; i < 5; i++)
            mesh.Ball(
                new Vector3(-1.1f + (i * 0.55f), 1.85f, 0.05f),
                new Vector3(0.4f, 0.24f, 0.34f),
                mesh.Vary(Palette.Leaf, 0.08f),
                1,
                0.1f
            );
        foreach (var x in new[] { -0.75f, 0, 0.75f })
        {
            using (mesh.At(new Vector3(x, 1.05f, -0.22f), scale: new Vector3(1.2f)))
                Crops.GrapeBunch(mesh);
        }
    }

    /// <summary>
    /// Sizes here are fractions of the radius, but the eggs keep their own size in a larger nest. A
    /// count of 0 gives an empty nest, as the division by count is only reached inside the loop.
    /// </summary>
    private static void Nest(MeshBuilder mesh, ResourceManager.Type egg, float radius, int count)
    {
        mesh.Ring(
            new Vector3(0, radius * 0.22f, 0),
            radius,
            radius * 0.26f,
            part => Color.Hex(0xD9B060).Shade(part % 2 == 0 ? 1.06f : 0.9f),
            10,
            5
        );
        mesh.Disc(new Vector3(0, radius * 0.2f, 0), radius, Color.Hex(0xB98E48), 9);
        for (var i = 0; i < count; i++)
        {
            // The turn has to come before the shift, so that each egg moves out in its own
            // direction: three eggs go to 0, 120 and 240 degrees. A single egg stays in the middle
            // but is still tilted.
            using (mesh.At(0, radius * 0.16f, 0, i * 360f / count))
            using (mesh.At(new Vector3(0, 0, count == 1 ? 0 : radius * 0.42f), new Vector3(16, 0, 0)))
                ItemCatalog.Draw(mesh, egg);
        }
    }

    private static void Vein(MeshBuilder mesh, Color metal)
    {
        // The rock is dark, so that the metal stands out.
        mesh.Ball(
            new Vector3(0.1f, 0.45f, 0.25f),
            new Vector3(0.95f, 0.72f, 0.86f),
            ore,
            2,
            0.13f,
            direction =>
                ore.Shade(
                    direction.Y > 0.45f ? 1.2f
                    : direction.Y < 0 ? 0.8f
                    : 1
                )
        );
        for (var i = 0; i < 7; i++)
        {
            // The turns run from 90 to 372 degrees in steps of 47, which leaves a wider gap of 78
            // between the last crystal and the first.
            using (mesh.At(new Vector3(0.1f, 0.35f, 0.25f), new Vector3(mesh.Between(10, 70), 90 + (i * 47), 0)))
            {
                // The glow is a setting of the builder, so it is cleared after each crystal to
                // keep it off whatever is drawn next.
                mesh.Emission = 0.12f;
                mesh.Frustum(new Vector3(0, 0.6f, 0), bottomRadius: 0.22f, topRadius: 0.05f, mesh.Between(0.45f, 0.6f), metal, sides: 5);
                mesh.Emission = 0;
            }
        }
    }
}
