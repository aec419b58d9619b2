using System.Numerics;
using Driftrow.Content.Models;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Driftrow.Gallery;

/// <summary>Sets up a scene that previews a single model on a round platform, or a single UI element on a plain background.</summary>
internal static class PreviewScene
{
    private const float FieldOfView = 30;

    /// <summary>The direction to the camera: like the game's, but slightly lower.</summary>
    private static readonly Vector3 directionToCamera = Vector3.Normalize(new Vector3(0.25f, 0.8f, -1));

    public static void ShowModel(SceneObject model)
    {
        var boxes = model.GetAllInChildren<Renderer>().ConvertAll(static r => r.Bounds);
        var bounds = boxes.Count == 0 ? new Box(-Vector3.One, Vector3.One) : boxes.Aggregate(static (a, b) => a.Including(b));
        var radius = bounds.Size.Length() / 2;
        var platformRadius = new Vector2(bounds.Size.X, bounds.Size.Z).Length() * 0.55f;
        var platform = Shape.CreateObject(
            "Board",
            Shape.Of(mesh => mesh.Frustum(default, platformRadius, platformRadius, radius * 0.05f, Color.Hex(0xFBE6BD), 40))
        );
        platform.Transform.LocalPosition = new Vector3(bounds.Center.X, bounds.Min.Y - (radius * 0.05f), bounds.Center.Z);
        AddCamera(bounds.Center, MathF.Max(radius, platformRadius));
    }

    public static void ShowElement(UiElement element)
    {
        AddCamera(Vector3.Zero, 1);
        if (element is Canvas)
            return;
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        element.Transform.SetParent(canvas.Transform, keepWorld: false);
    }

    /// <summary>Adds a camera that fits a sphere into view at any aspect ratio.</summary>
    private static void AddCamera(Vector3 center, float radius) =>
        new SceneObject("Camera").Add<Camera>(camera =>
        {
            camera.IsMain = true;
            camera.FieldOfView = FieldOfView;
            camera.Near = 0.1f;
            var half = FieldOfView / 2 * Angles.ToRadians;
            var narrow = MathF.Min(half, MathF.Atan(MathF.Tan(half) * camera.Aspect));
            camera.Transform.Position = center + (directionToCamera * radius / MathF.Sin(narrow));
            camera.Transform.LookAt(center);
            RenderScene.Current.Daylight = new Daylight { HazeDistance = new Vector2(500, 1000) };
        });
}
