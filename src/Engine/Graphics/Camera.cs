using System.Drawing;
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Renders the view along its object's forward axis into the window or a <see cref="RenderTarget"/>. Screen positions are in pixels from
/// the bottom left, like pointer positions.
/// </summary>
public sealed class Camera : Component
{
    private PoseHistory poses;

    /// <summary>The active camera marked <see cref="IsMain"/>, or else the on-screen camera with the lowest depth.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var camera in RenderScene.Current.Cameras)
            {
                if (camera.Target != null || !camera.IsActiveAndEnabled)
                    continue;
                if (camera.IsMain)
                    return camera;
                if (first == null || camera.Depth < first.Depth)
                    first = camera;
            }

            return first;
        }
    }

    public bool IsMain { get; set; }

    /// <summary>The vertical field of view, in degrees from 1 to 179.</summary>
    public float FieldOfView
    {
        get;
        set => field = Math.Clamp(value, 1, 179);
    } = 55;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees, in units.</summary>
    public float OrthographicSize { get; set; } = 5;

    public float Near { get; set; } = 1;

    public float Far { get; set; } = 200;

    /// <summary>The layers that this camera renders, one bit each.</summary>
    public int LayerMask { get; set; } = -1;

    /// <summary>Cameras of a higher depth draw over those of a lower one.</summary>
    public float Depth { get; set; }

    /// <summary>The part of the window or target that the camera draws into; (0, 0, 1, 1) is all of it.</summary>
    public RectangleF Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>The texture to render into; null for the window.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>Whether the target is rendered every frame, instead of only when <see cref="Render"/> is called.</summary>
    public bool RendersEveryFrame { get; set; }

    /// <summary>The camera's own lighting, such as under water; null for the scene's.</summary>
    public Daylight? Daylight { get; set; }

    /// <summary>The background colour; null for the sky, <see cref="Graphics.Color.Clear"/> for transparent.</summary>
    public Graphics.Color? Background { get; set; }

    /// <summary>Whether the camera draws over earlier cameras' output, clearing only the depth buffer.</summary>
    public bool IsOverlay { get; set; }

    /// <summary>Whether the camera renders shadows and ambient occlusion. If the main camera doesn't, their maps are not updated.</summary>
    public bool UsesShadowMaps { get; set; } = true;

    /// <summary>The part of the window or target that the camera fills, in pixels from the bottom left.</summary>
    public RectangleF PixelArea
    {
        get
        {
            var fullSize = Target != null ? new Vector2(Target.Width, Target.Height) : Host.Current.Platform.Window.Size;
            return new RectangleF(
                Viewport.X * fullSize.X,
                Viewport.Y * fullSize.Y,
                Viewport.Width * fullSize.X,
                Viewport.Height * fullSize.Y
            );
        }
    }

    public float Aspect => PixelArea is { Width: > 0, Height: > 0 } area ? area.Width / area.Height : 1;

    /// <summary>The projection from view space to clip space: x and y from -1 to 1, depth from 0 to 1.</summary>
    public Matrix4x4 Projection =>
        IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Angles.ToRadians, Aspect, Near, Far);

    private Matrix4x4 View => ViewFrom(Transform.LocalToWorld);

    /// <summary>Renders into the target immediately.</summary>
    public void Render() => Host.Current.Platform.Graphics.Render(this);

    /// <summary>
    /// Clears the target to zeros and draws the opaque meshes into it now, each with this shader in place of its own. The
    /// shader gets the named values of each mesh's material.
    /// </summary>
    public void RenderWithShader(Shader shader) => Host.Current.Platform.Graphics.Render(this, shader);

    /// <summary>Converts a world position to screen pixels; z is the distance in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var viewportPoint = WorldToViewport(world);
        var area = PixelArea;
        return new Vector3(area.X + (viewportPoint.X * area.Width), area.Y + (viewportPoint.Y * area.Height), viewportPoint.Z);
    }

    /// <summary>Converts a world position to viewport coordinates, from (0, 0) at the bottom left to (1, 1); z is the distance.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var inView = Vector3.Transform(world, View);
        var clip = Vector4.Transform(inView, Projection);
        return new Vector3((clip.X / clip.W / 2) + 0.5f, (clip.Y / clip.W / 2) + 0.5f, inView.Z);
    }

    /// <summary>Converts a screen pixel to the world position z units in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var area = PixelArea;
        return ViewportToWorld(new Vector3((screen.X - area.X) / area.Width, (screen.Y - area.Y) / area.Height, screen.Z));
    }

    public Vector3 ViewportToWorld(Vector3 viewportPoint)
    {
        var projection = Projection;
        var depthScale = IsOrthographic ? 1 : viewportPoint.Z;
        var x = ((viewportPoint.X * 2) - 1) * depthScale / projection.M11;
        var y = ((viewportPoint.Y * 2) - 1) * depthScale / projection.M22;
        Matrix4x4.Invert(View, out var toWorld);
        return Vector3.Transform(new Vector3(x, y, viewportPoint.Z), toWorld);
    }

    /// <summary>Returns the ray through a screen pixel, starting at the near plane.</summary>
    public Ray ScreenToRay(Vector2 screen)
    {
        var near = ScreenToWorld(new Vector3(screen, Near));
        var far = ScreenToWorld(new Vector3(screen, Far));
        return new Ray(near, Vector3.Normalize(far - near));
    }

    public Matrix4x4 PoseAt(float blend) => poses.At(blend);

    /// <summary>Returns the view matrix of a camera with this world matrix, ignoring its scale.</summary>
    public static Matrix4x4 ViewFrom(in Matrix4x4 pose)
    {
        var eye = pose.Translation;
        var forward = new Vector3(pose.M31, pose.M32, pose.M33);
        return Matrix4x4.CreateLookAtLeftHanded(eye, eye + forward, new Vector3(pose.M21, pose.M22, pose.M23));
    }

    internal void Capture() => poses.Capture(Transform);

    protected internal override void OnEnabled()
    {
        poses.Restart();
        RenderScene.Current.Add(this);
    }

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);
}
