/*
 * Builds the tool meshes that SeaGameTools attaches to a character's grip; the rod and the spear
 * also decorate the props. RodTip and Reel are shared with SeaGameTools, which places objects at
 * these points, so mesh and objects move together when they change.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames;

/// <summary>The meshes of the rod, the hook and the spear. Rod and spear have their grip at the origin.</summary>
public static class SeaGameToolModels
{
    internal static readonly Vector3 RodTip = new(0, 3.05f, 1.3f);
    internal static readonly Vector3 Reel = new(0, 0.3f, 0.2f);

    /// <summary>The rod in its idle pose: upright and bent forward.</summary>
    public static void Rod(MeshBuilder mesh)
    {
        // The fraction runs from 0 at the grip to 1 at RodTip, which the curve meets exactly. At
        // 0.5 it has reached 56% of the height but only 26% of the forward reach, so the bend sits
        // in the upper half.
        static Vector3 Along(float fraction) =>
            new(0, RodTip.Y * fraction * (1.25f - (0.25f * fraction)), RodTip.Z * fraction * (0.35f + (0.65f * fraction * fraction)));
        var path = Enumerable.Range(0, 9).Select(static i => Along(i / 8f)).ToList();
        mesh.Tube(path, static t => 0.055f - (0.032f * t), Palette.Red, 6);
        mesh.Frustum(new Vector3(0, -0.35f, -0.02f), bottomRadius: 0.085f, topRadius: 0.075f, height: 0.55f, Palette.CutWood);
        for (var i = 2; i <= 8; i += 2)
            mesh.Ball(path[i], 0.085f - (0.004f * i), Palette.White, 1);

        // The roll turns the cylinder's axis sideways. The offset of 0.08 is half its height of
        // 0.16, which centres it on the rod.
        using (mesh.At(Reel + new Vector3(0.08f, 0, 0), new Vector3(0, 0, 90)))
        {
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.17f, topRadius: 0.17f, height: 0.16f, Palette.Gold, sides: 10, Palette.Steel);
            mesh.Ball(new Vector3(0.1f, 0.22f, 0), 0.05f, Palette.Ink, 1);
        }
    }

    /// <summary>A bobber with the hook below it; the line is tied at the origin.</summary>
    public static void Hook(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        mesh.Emission = 0.15f;
        mesh.Lathe(
            [new(0, -0.3f), new(0.13f, -0.25f), new(0.18f, -0.13f), new(0.13f, -0.01f), new(0, 0.05f)],
            static (ring, _) => ring < 2 ? Palette.White : Palette.Red,
            10
        );
        Vector3[] bend =
        [
            new(0, -0.28f, 0),
            new(0, -0.62f, 0),
            new(0.03f, -0.78f, 0.07f),
            new(0.08f, -0.83f, 0.19f),
            new(0.13f, -0.76f, 0.3f),
            new(0.14f, -0.62f, 0.32f),
            new(0.12f, -0.5f, 0.28f),
        ];
        // The radius drops to zero at the end of the path, which gives the hook a pointed tip.
        mesh.Tube(bend, static t => t < 0.9f ? 0.042f : 0, Palette.Gold, 5);
    }

    /// <summary>A trident that points along z.</summary>
    public static void Spear(MeshBuilder mesh)
    {
        using var forward = mesh.At(Vector3.Zero, new Vector3(90, 0, 0));
        // The spear is built along y, and the scope above turns it to z. The parts overlap or
        // touch from -0.55, behind the grip, to the tip at 1.96. SeaGameTools centres the collider
        // at 1.55, so a change of length must be matched there.
        mesh.Frustum(new Vector3(0, -0.55f, 0), bottomRadius: 0.05f, topRadius: 0.045f, height: 1.85f, Palette.CutWood, sides: 6);
        mesh.Frustum(new Vector3(0, 1.08f, 0), bottomRadius: 0.07f, topRadius: 0.07f, height: 0.2f, Palette.Red, sides: 6);
        mesh.Emission = 0.12f;
        mesh.Frustum(new Vector3(0, 1.28f, 0), bottomRadius: 0.04f, topRadius: 0.04f, height: 0.42f, Palette.Gold, sides: 5);
        mesh.Frustum(new Vector3(0, 1.68f, 0), bottomRadius: 0.09f, topRadius: 0, height: 0.28f, Palette.Gold, sides: 5);
        for (var prong = 0; prong < 3; prong++)
        {
            // Nested in the forward scope, this yaw turns about the shaft, which spaces the prongs
            // 120 degrees apart.
            using var turned = mesh.At(0, 0, 0, prong * 120);
            mesh.Tube([new(0, 1.28f, 0), new(0.17f, 1.34f, 0), new(0.22f, 1.6f, 0)], static _ => 0.035f, Palette.Gold, 4);
            mesh.Frustum(new Vector3(0.22f, 1.58f, 0), bottomRadius: 0.07f, topRadius: 0, height: 0.2f, Palette.Gold, sides: 5);
        }
    }
}
