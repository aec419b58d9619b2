/*
 * Describes the mascot's look and builds its animated model. Build passes Look to the shared
 * animal builder, which calls the feature methods below to add smile, gills and brooch to the
 * mesh.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.Rewards;

/// <summary>Kyry, the mascot of the rewards screens: a lilac axolotl with a gem on its scarf.</summary>
public static class MascotModel
{
    private static readonly Color gills = Color.Hex(0xFF6F9F);

    public static AnimalLook Look { get; } =
        new("Kyry")
        {
            Fur = Color.Hex(0xC4A4FF),
            Belly = Color.Hex(0xFFF0F8),
            Skin = Color.Hex(0xA583EE),
            BodySize = new Vector3(0.54f, 0.56f, 0.5f),
            HeadSize = new Vector3(0.66f, 0.5f, 0.52f),
            NeckLength = 0.08f,
            Detail = 6,
            BodyFeatures = [Coats.Belly(), Clothing.Scarf(Palette.Yellow), Brooch],
            HeadFeatures = [Faces.Eyes(apart: 27, pitch: 4, size: 1.3f), Faces.Cheeks(45, -13), Smile, Gills],
            Tail = Tails.Long(0.7f, 0.2f),
        };

    public static SceneObject Build(Transform? parent = null)
    {
        var model = AnimalModel.Of(Look).Build(parent);
        // MascotStage compares the animator's state with MascotStates.Idle to decide when to
        // render, so the model needs this controller.
        model.Get<Animator>()!.Controller = MascotStates.Controller;
        return model;
    }

    private static void Smile(MeshBuilder mesh, AnimalLook animal) =>
        mesh.Tube(
            [.. Enumerable.Range(-4, 9).Select(step => animal.Head.PointAt(step * 3.2f, -15 + (step * step * 0.42f), 0.004f))],
            static _ => 0.017f,
            Palette.Ink,
            5
        );

    private static void Gills(MeshBuilder mesh, AnimalLook animal)
    {
        foreach (var side in Faces.Sides)
        {
            foreach (var pitch in (float[])[2, 27, 52])
            {
                // Shapes added inside the using block are placed relative to this point on the
                // head, so both balls must stay within it.
                using (animal.Head.AtSurface(mesh, side * 92, pitch, -0.03f))
                {
                    mesh.Ball(new Vector3(0, 0, 0.14f), new Vector3(0.06f, 0.085f, 0.2f), gills, 3);
                    mesh.Ball(new Vector3(0, 0, 0.29f), 0.085f, Color.Lerp(gills, Color.White, 0.3f), 3);
                }
            }
        }
    }

    private static void Brooch(MeshBuilder mesh, AnimalLook animal)
    {
        using (animal.Body.AtSurface(mesh, yaw: 0, pitch: 8, lift: 0.07f))
            mesh.Lathe([new(0, -0.15f), new(0.13f, 0.02f), new(0.08f, 0.09f), new(0, 0.09f)], Color.Hex(0x3FB4FF), 6);
    }
}
