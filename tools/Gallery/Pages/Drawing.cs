/*
 * Puts the renderer's features side by side on a round board under one main camera. Build adds the
 * still objects first, then the moving ones, and the render targets last, because the portrait is
 * rendered a single time and can show just what exists by then. One ball mesh serves the row of
 * materials as well as the immediate-mode drawing in CircularMotion.
 */
using System.Numerics;
using Driftrow.Content.Models;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>Demonstrates the engine's rendering features: materials, lines, trails, particles and render targets.</summary>
public static class Drawing
{
    public const double Seconds = 2;

    /// <summary>
    /// A mesh, despite its name. The centre is as high as the radius, 0.7, so a ball placed at
    /// height 0 rests on the board.
    /// </summary>
    private static readonly MeshData ballTexture = Shape.Of(static mesh => mesh.Ball(new Vector3(0, 0.7f, 0), 0.7f, Color.Hex(0xFFB347)));

    public static void Build()
    {
        Shape.CreateObject(
            "Board",
            Shape.Of(static mesh =>
                mesh.Frustum(new Vector3(0, -0.2f, 1), bottomRadius: 9, topRadius: 9, height: 0.2f, Color.Hex(0xFBE6BD), sides: 40)
            )
        );
        new SceneObject("Camera").Add<Camera>(camera =>
        {
            camera.IsMain = true;
            camera.Transform.Position = new Vector3(0, 14, -9);
            camera.Transform.LookAt(new Vector3(0, 0, 0.6f));
        });
        ShowMaterials();
        ShowMotion();
        ShowRenderTargets();
    }

    private static void ShowMaterials()
    {
        AddBall(-3.6f, 4, new Material());
        AddBall(-1.8f, 4, new Material(Color.Hex(0x7FE0C8)));
        // AddBall returns the material, which lets the shader value be set in the same statement.
        AddBall(0, 4, new Material { BlendColor = Color.Hex(0xE03A2F) }).SetFloat(Material.Blend, 0.8f);
        AddBall(1.8f, 4, new Material()).SetFloat(Material.Clip, 0.6f);
        AddBall(3.6f, 4, new Material { IsUnlit = true });
    }

    private static Material AddBall(float x, float z, Material material)
    {
        var ball = Shape.CreateObject("Ball", ballTexture);
        ball.Transform.Position = new Vector3(x, 0, z);
        // The value of the assignment is the material itself, so callers can go on to adjust what
        // the ball uses.
        return ball.Get<MeshRenderer>()!.Material = material;
    }

    private static void ShowMotion()
    {
        // A hanging curve of 20 points. For i from 0 to 19, x runs from -3.8 to 3.8, and the
        // square of i - 9.5 makes the height symmetric: about 1.88 at both ends and 0.80 in the
        // middle.
        new SceneObject("Rope")
            .Add<LineRenderer>(static l => l.Width = 0.12f)
            .SetPoints([
                .. Enumerable
                    .Range(0, 20)
                    .Select(static i => new Vector3((i * 0.4f) - 3.8f, 0.8f + (0.012f * (i - 9.5f) * (i - 9.5f)), 2.2f)),
            ]);
        new SceneObject("Smoke") { Transform = { Position = new Vector3(3, 0, 0) } }.Add<Particles>(static p =>
        {
            p.PerSecond = 30;
            p.Loops = true;
            p.Gravity = -2;
        });
        // Going back through Object puts the trail on the same object as the motion, so the trail
        // follows the circle.
        new SceneObject("Top")
            .Add<CircularMotion>()
            .Object.Add<TrailRenderer>(static t =>
            {
                t.Width = 0.7f;
                t.Time = 1.2f;
            });
    }

    /// <summary>Shows two render targets: one rendered once on a transparent background, and one rendered every frame.</summary>
    private static void ShowRenderTargets()
    {
        // Stands at the x of the first ball and looks towards z = 4, so the portrait shows the
        // ball with the plain material.
        var portrait = AddTextureCamera("Portrait", new Vector3(-3.6f, 1.5f, 0));
        portrait.Background = Color.Clear;
        portrait.Render();
        var live = AddTextureCamera("Live", new Vector3(0, 12, -0.1f));
        live.IsOrthographic = true;
        live.OrthographicSize = 5;
        // Unlike the portrait, this target keeps up with the moving objects.
        live.RendersEveryFrame = true;
        Make<Canvas>("Pictures").WithChildren(Row(Framed(portrait), Framed(live)).Spaced(40).At(Anchors.Bottom, 0, 60));
    }

    private static Camera AddTextureCamera(string name, Vector3 position) =>
        new SceneObject(name).Add<Camera>(camera =>
        {
            camera.Target = new RenderTarget(256, 256);
            camera.Near = 0.1f;
            camera.Transform.Position = position;
            // Picks the view from the height. The portrait, at 1.5, looks 4 units ahead; the live
            // camera, at 12, looks down to a point 0.1 ahead. That small offset keeps the view
            // direction from being exactly vertical, where it would leave the camera's roll
            // undefined.
            camera.Transform.LookAt(position with { Y = 0.7f, Z = position.Z + (position.Y > 5 ? 0.1f : 4) });
        });

    /// <summary>
    /// The picture reads the camera's target, so the target must be assigned before the camera is
    /// framed; AddTextureCamera does that.
    /// </summary>
    private static UiElement Framed(Camera camera) =>
        Stack(Make<RawImage>(camera.Object.Name).With(p => p.Texture = camera.Target).Filling(8)).Sized(400, 400).WithLook(Style.Card);

    /// <summary>Moves in a circle and draws a mesh in immediate mode every frame.</summary>
    private sealed class CircularMotion : Component
    {
        protected override void OnFrame()
        {
            // The angle grows by 4 radians per unit of clock time, so a turn of radius 1.6 takes
            // 2π / 4, about 1.57.
            var (sin, cos) = Math.SinCos(Clock.Time * 4);
            Transform.Position = new Vector3((float)cos * 1.6f, 0.3f, (float)sin * 1.6f);
            // The matrix on the left applies first, so the ball shrinks around the object's origin
            // and is then moved into the world. It has to be drawn again on each frame, since no
            // renderer holds it.
            Engine.Graphics.Rendering.DrawMesh(ballTexture, Matrix4x4.CreateScale(0.5f) * Transform.LocalToWorld, new Material());
        }
    }
}
