using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A camera's projection in the current step, used to project world canvases.</summary>
internal sealed class WorldView
{
    /// <summary>The distance by which a canvas's depth is biased towards the camera, so that the ground doesn't hide it.</summary>
    private const float DepthBias = 0.25f;

    private const float CloseDistance = 4;

    /// <summary>The distance from the viewport's centre, in half viewports, beyond which a close canvas is culled.</summary>
    private const float CullRadius = 3;

    private Matrix4x4 worldToClip;
    private Vector2 viewportCenter;
    private Vector2 halfViewport;
    private float near;
    private int layers;
    private bool isMain;

    public Quaternion CameraRotation { get; private set; }

    public bool RendersLayer(int layer) => (layers & (1 << layer)) != 0;

    public void Update(Camera camera, bool asMain)
    {
        layers = camera.LayerMask;
        isMain = asMain;
        worldToClip = Camera.ViewFrom(camera.Transform.LocalToWorld) * camera.Projection;
        var area = camera.PixelArea;
        halfViewport = new Vector2(area.Width, -area.Height) / 2;
        viewportCenter = new Vector2(area.X, Host.Current.Platform.Window.Size.Y - area.Y) + halfViewport;
        near = camera.Near;
        CameraRotation = camera.Transform.Rotation;
    }

    /// <summary>
    /// Like <see cref="ProjectionAt"/>, but with depth, so that objects in front hide the canvas. Only the main camera's depth buffer is
    /// available; other cameras return no depth.
    /// </summary>
    public CanvasProjection? DepthTestedProjectionAt(Vector3 position)
    {
        if (!isMain || ProjectionAt(position) is not { } projection)
            return ProjectionAt(position);
        var clip = Vector4.Transform(new Vector4(position, 1), worldToClip);
        var depth = clip.Z / clip.W;
        var slope =
            new Vector3(worldToClip.M13, worldToClip.M23, worldToClip.M33)
            - (depth * new Vector3(worldToClip.M14, worldToClip.M24, worldToClip.M34));
        slope /= clip.W;
        var towardsEye = Vector3.Transform(-Vector3.UnitZ, CameraRotation) * DepthBias;
        return projection with { Depth = new Vector4(slope, depth - Vector3.Dot(slope, position - towardsEye)) };
    }

    /// <summary>Returns the linear approximation of the projection around a world position; null behind the camera.</summary>
    public CanvasProjection? ProjectionAt(Vector3 position)
    {
        var clip = Vector4.Transform(new Vector4(position, 1), worldToClip);
        if (clip.W < Math.Min(near, 1))
            return null;
        var normalized = new Vector2(clip.X, clip.Y) / clip.W;

        // Close to the camera, the linear approximation would stretch a canvas that is far off screen into view.
        if (clip.W < CloseDistance && normalized.Length() > CullRadius)
            return null;
        var x = Derivative(worldToClip.M11, worldToClip.M12, worldToClip.M14);
        var y = Derivative(worldToClip.M21, worldToClip.M22, worldToClip.M24);
        var z = Derivative(worldToClip.M31, worldToClip.M32, worldToClip.M34);
        return new CanvasProjection(
            x,
            y,
            z,
            viewportCenter + (normalized * halfViewport) - (x * position.X) - (y * position.Y) - (z * position.Z)
        );

        // The derivative of the perspective divide: moving away from the camera also moves a point towards the centre.
        Vector2 Derivative(float right, float up, float away) => (new Vector2(right, up) - (normalized * away)) / clip.W * halfViewport;
    }
}
