/*
 * Holds mesh recipes for the chopping board, pan, pot, plate, knife and sleeve, each of which
 * draws into the MeshBuilder it is given. The round vessels are profiles of radius and height
 * points, revolved by Lathe and coloured by ring index. Adding or removing a profile point
 * therefore shifts the colours of the rings after it. The public sizes feed into the shapes, so
 * code that uses them stays in line with the meshes.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>The meshes of the cookware. Pan, pot and plate have their base at the origin.</summary>
public static class CookwareModels
{
    public const float PanRadius = 0.56f;
    public const float PotRadius = 0.52f;
    public const float WaterHeight = 0.36f;
    public const float PlateRadius = 0.72f;

    /// <summary>The size of the chopping board, which is centred on the origin.</summary>
    public static readonly Vector3 BoardSize = new(1.5f, 0.08f, 0.95f);

    private static readonly Color iron = Color.Hex(0x59636E);

    public static void Board(MeshBuilder mesh)
    {
        // The offset index - 2 centres the strips only for a count of 5. Each is 0.19 deep, with
        // centres from z -0.38 to 0.38.
        const int Strips = 5;
        var strip = BoardSize with { Z = BoardSize.Z / Strips };
        // The base is 0.08 larger than the strips in x and z, which leaves a rim of 0.04 on each
        // side, and slightly thinner than BoardSize.
        mesh.Box(new Vector3(0, -BoardSize.Y / 2, 0), BoardSize + new Vector3(0.08f, -0.006f, 0.08f), Palette.Beam, 0.03f);
        for (var index = 0; index < Strips; index++)
        {
            mesh.Slab(
                new Vector3(0, 0, (index - 2) * strip.Z),
                strip with
                {
                    Y = strip.Y / 2,
                },
                index % 2 == 0 ? Palette.CutWood : Boxes.PaleWood,
                0
            );
        }
    }

    /// <summary>The pan; its handle points along -z.</summary>
    public static void Pan(MeshBuilder mesh)
    {
        // The profile runs from the underside's centre, out and up the outer wall, over the rim,
        // and back to the centre inside. The inner floor is at height 0, and the underside is at
        // -0.04.
        Vector2[] wall =
        [
            new(0, -0.04f),
            new(PanRadius - 0.08f, -0.04f),
            new(PanRadius + 0.04f, 0.13f),
            new(PanRadius, 0.13f),
            new(PanRadius - 0.09f, 0),
            new(0, 0),
        ];
        mesh.Lathe(
            wall,
            static (ring, _) =>
                ring switch
                {
                    < 2 => Palette.Coral,
                    2 => Palette.Steel,
                    3 => iron,
                    _ => iron.Shade(0.8f),
                },
            24
        );
        // Lies 0.004 above the pan's floor, because two surfaces at the same height would flicker.
        // Its edge reaches 0.37 from the centre, within the floor's radius of 0.47.
        mesh.Disc(new Vector3(0.03f, 0.004f, 0), 0.34f, Color.Hex(0x7A6C48), 14);
        mesh.Tube([new Vector3(0, 0.09f, -PanRadius), new Vector3(0, 0.09f, -0.72f)], _ => 0.035f, Palette.Steel, 8);
        // The grip starts at z -0.68, before the steel part ends at -0.72, so no gap shows between
        // them.
        mesh.Tube([new Vector3(0, 0.09f, -0.68f), new Vector3(0, 0.09f, -1.1f)], _ => 0.055f, Palette.Beam, 8);
    }

    public static void Pot(MeshBuilder mesh)
    {
        const float Height = 0.52f;
        // The inner wall stops at WaterHeight, and the profile then runs flat to the centre. That
        // last ring is the water's surface, so the pot has no inside below it.
        Vector2[] wall =
        [
            new(0, 0),
            new(PotRadius - 0.04f, 0),
            new(PotRadius + 0.02f, 0.08f),
            new(PotRadius + 0.02f, Height - 0.05f),
            new(PotRadius + 0.06f, Height),
            new(PotRadius - 0.02f, Height),
            new(PotRadius - 0.02f, WaterHeight),
            new(0, WaterHeight),
        ];
        mesh.Lathe(
            wall,
            static (ring, _) =>
                ring switch
                {
                    < 3 => Palette.Blue,
                    < 5 => Palette.White,
                    5 => Palette.Steel,
                    _ => Color.Hex(0x8FDDEB),
                },
            22
        );
        // One handle on each side, at x -0.62 and 0.62, just below the rim.
        foreach (var side in new[] { -1, 1 })
            mesh.Ring(
                new Vector3(side * (PotRadius + 0.1f), Height - 0.1f, 0),
                radius: 0.1f,
                thickness: 0.03f,
                static _ => Palette.Yellow,
                parts: 10,
                sides: 5
            );
    }

    public static void Plate(MeshBuilder mesh)
    {
        // Starts at radius 0.45 and not at the centre, so the underside has no middle.
        Vector2[] wall =
        [
            new(0.45f, 0),
            new(PlateRadius, 0.08f),
            new(PlateRadius - 0.04f, 0.085f),
            new(PlateRadius - 0.14f, 0.05f),
            new(0.54f, 0.03f),
            new(0, 0.03f),
        ];
        mesh.Lathe(
            wall,
            static (ring, side) =>
                ring == 1 ? Palette.Gold
                : ring == 2 && side % 2 == 0 ? Palette.Blue
                : Palette.White,
            32
        );
        // Five leaves fan out at -80, -40, 0, 40 and 80 degrees around one point. Each is moved
        // 0.24 away from that point after the turn, so they spread and do not lie in a heap.
        for (var leaf = 0; leaf < 5; leaf++)
        {
            using (mesh.At(0, 0.035f, 0.12f, -80 + (leaf * 40)))
                mesh.Ball(
                    new Vector3(0, 0, 0.24f),
                    new Vector3(0.14f, 0.02f, 0.24f),
                    mesh.Vary(Palette.LeafLight, 0.1f),
                    detail: 2,
                    roughness: 0.1f
                );
        }
    }

    /// <summary>
    /// The knife, with its grip at the origin. The edge runs along -z at height 0, and its middle is half a unit from the grip.
    /// </summary>
    public static void Knife(MeshBuilder mesh)
    {
        mesh.Tube([new Vector3(0, 0.2f, 0.1f), new Vector3(0, 0.2f, -0.24f)], _ => 0.045f, Palette.Ink, 8);
        // Leans only the blade, because the grip is already drawn.
        using var leaning = mesh.At(Vector3.Zero, new Vector3(0, 0, 8));
        mesh.Emission = 0.2f;
        // The lower edge from the grip to the tip. The back of the blade stays at height 0.26, so
        // the blade narrows from 0.26 to 0.02 as the edge rises.
        Vector3[] edge = [new(0, 0, -0.22f), new(0, 0, -0.6f), new(0, 0.07f, -0.8f), new(0, 0.24f, -0.95f)];
        // Four points give three sections. Each has two sides that meet at the edge and are 0.04
        // apart at the back, where a white strip closes the wedge.
        for (var corner = 0; corner + 1 < edge.Length; corner++)
        {
            var (from, to) = (edge[corner] with { Y = 0.26f }, edge[corner + 1] with { Y = 0.26f });
            var thickness = new Vector3(0.02f, 0, 0);
            mesh.Cloth(edge[corner], edge[corner + 1], to + thickness, from + thickness, Palette.Steel);
            mesh.Cloth(edge[corner], edge[corner + 1], to - thickness, from - thickness, Palette.Steel);
            mesh.Cloth(from - thickness, from + thickness, to + thickness, to - thickness, Palette.White);
        }

        // Keeps the blade's glow from carrying over to shapes drawn later with the same builder.
        mesh.Emission = 0;
    }

    /// <summary>The chef's sleeve, for an arm that has its paw at the origin and extends along -z.</summary>
    public static void Sleeve(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        // The radius shrinks from 0.22 along the tube, so the sleeve narrows towards the paw.
        mesh.Tube([new Vector3(0, 0, -3), new Vector3(0, 0, -0.3f)], static along => 0.22f - (0.06f * along), Palette.White, 14);
        // The red cuff sits exactly where the tube ends, and the quarter turn makes it go around
        // the arm.
        using (mesh.At(new Vector3(0, 0, -0.3f), new Vector3(90, 0, 0)))
            mesh.Ring(Vector3.Zero, radius: 0.145f, thickness: 0.05f, static _ => Palette.Red, parts: 16, sides: 8);
    }
}
