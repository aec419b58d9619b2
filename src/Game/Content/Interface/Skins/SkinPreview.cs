using Driftrow.Content.Models;

namespace Driftrow.Content.Interface;

/// <summary>The skin shop's 3D preview: a turntable with its own camera, placed far above the world.</summary>
internal static class SkinPreview
{
    private const int Stripes = 12;
    private const float Radius = 1.35f;
    private const float Height = 0.3f;

    private static readonly Vector3 position = new(0, 600, 0);

    /// <param name="target">The target that the camera renders into.</param>
    /// <param name="turntable">The turntable on which the characters stand.</param>
    /// <returns>The preview's root object, inactive.</returns>
    public static SceneObject Build(RenderTarget target, out Turntable turntable)
    {
        var stage = new SceneObject("Skin Stage") { Transform = { LocalPosition = position } };
        var camera = new SceneObject("Camera", stage.Transform)
        {
            Transform = { LocalPosition = new Vector3(0, 4.15f, -8.1f), LocalAngles = new Vector3(20.5f, 0, 0) },
        };
        camera.Add<Camera>(c =>
        {
            c.Target = target;
            c.RendersEveryFrame = true;
            c.Background = Color.White.WithAlpha(0);
            c.Daylight = new Daylight();
            // High enough for a flamingo with a balloon.
            c.FieldOfView = 26;
            c.Near = 0.5f;
            c.Far = 30;
        });
        turntable = Shape.CreateObject("Turntable", Shape.Of(Podium), stage.Transform).Add<Turntable>();
        stage.SetActive(false);
        return stage;
    }

    /// <summary>The podium, with its top at the origin. The stripes make its rotation visible.</summary>
    private static void Podium(MeshBuilder mesh)
    {
        mesh.Lathe([new(Radius, -Height), new(Radius, -0.06f)], (_, side) => side % 2 == 0 ? Palette.Coral : Palette.White, Stripes * 2);
        mesh.Lathe(
            [new(Radius + 0.08f, -0.08f), new(Radius + 0.08f, -0.02f), new(Radius - 0.05f, 0), new(0, 0)],
            Palette.CutWood,
            Stripes * 2
        );
        // A painted shadow, because no real shadows are rendered at this height.
        mesh.Disc(new Vector3(0, 0.004f, 0), 0.86f, Palette.CutWood.Shade(0.9f), Stripes * 2);
        mesh.Disc(new Vector3(0, 0.008f, 0), 0.7f, Palette.CutWood.Shade(0.8f), Stripes * 2);
    }
}
