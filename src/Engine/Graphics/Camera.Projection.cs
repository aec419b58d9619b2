using System.Drawing;
using System.Numerics;

namespace Driftrow.Engine.Graphics;

public sealed partial class Camera
{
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

    /// <summary>Returns the view matrix of a camera with this world matrix, ignoring its scale.</summary>
    public static Matrix4x4 ViewFrom(in Matrix4x4 pose)
    {
        var eye = pose.Translation;
        var forward = new Vector3(pose.M31, pose.M32, pose.M33);
        return Matrix4x4.CreateLookAtLeftHanded(eye, eye + forward, new Vector3(pose.M21, pose.M22, pose.M23));
    }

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
}
