using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A camera's projection in the current step, used to project world canvases.</summary>
internal sealed class WorldView
{
    /// <summary>The distance by which a canvas's depth is biased towards the camera, so that the ground doesn't hide it.</summary>
    private const float Lift = 0.25f;

    private const float CloseDistance = 4;

    /// <summary>The distance from the viewport's centre, in half viewports, beyond which a close canvas is culled.</summary>
    private const float FarOutside = 3;

    private Matrix4x4 toPicture;
    private Vector2 corner;
    private Vector2 half;
    private float near;
    private int layers;
    private bool isMain;

    public Quaternion Facing { get; private set; }

    public bool Sees(int layer) => (layers & (1 << layer)) != 0;

    public void Renew(Camera camera, bool asMain)
    {
        layers = camera.LayerMask;
        isMain = asMain;
        toPicture = Camera.ViewFrom(camera.Transform.LocalToWorld) * camera.Projection;
        var area = camera.PixelArea;
        half = new Vector2(area.Width, -area.Height) / 2;
        corner = new Vector2(area.X, Host.Current.Platform.Window.Size.Y - area.Y) + half;
        near = camera.Near;
        Facing = camera.Transform.Rotation;
    }

    /// <summary>
    /// Like <see cref="At"/>, but with depth, so that objects in front hide the canvas. Only the main camera's depth buffer is available;
    /// other cameras return no depth.
    /// </summary>
    public CanvasProjection? Among(Vector3 place)
    {
        if (!isMain || At(place) is not { } map)
            return At(place);
        var seen = Vector4.Transform(new Vector4(place, 1), toPicture);
        var depth = seen.Z / seen.W;
        var slope =
            new Vector3(toPicture.M13, toPicture.M23, toPicture.M33) - (depth * new Vector3(toPicture.M14, toPicture.M24, toPicture.M34));
        slope /= seen.W;
        var towardsEye = Vector3.Transform(-Vector3.UnitZ, Facing) * Lift;
        return map with { Depth = new Vector4(slope, depth - Vector3.Dot(slope, place - towardsEye)) };
    }

    /// <summary>Returns the linear approximation of the projection around a world position; null behind the camera.</summary>
    public CanvasProjection? At(Vector3 place)
    {
        var seen = Vector4.Transform(new Vector4(place, 1), toPicture);
        if (seen.W < Math.Min(near, 1))
            return null;
        var middle = new Vector2(seen.X, seen.Y) / seen.W;

        // Close to the camera, the linear approximation would stretch a canvas that is far off screen into view.
        if (seen.W < CloseDistance && middle.Length() > FarOutside)
            return null;
        var x = Along(toPicture.M11, toPicture.M12, toPicture.M14);
        var y = Along(toPicture.M21, toPicture.M22, toPicture.M24);
        var z = Along(toPicture.M31, toPicture.M32, toPicture.M34);
        return new CanvasProjection(x, y, z, corner + (middle * half) - (x * place.X) - (y * place.Y) - (z * place.Z));

        // The derivative of the perspective divide: moving away from the camera also moves a point towards the centre.
        Vector2 Along(float right, float up, float away) => (new Vector2(right, up) - (middle * away)) / seen.W * half;
    }
}
