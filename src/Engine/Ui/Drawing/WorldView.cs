using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The main camera's view as it is in this step, for all canvases in the world.</summary>
internal sealed class WorldView
{
    private Matrix4x4 toPicture;
    private Vector2 corner;
    private Vector2 half;
    private float near;

    public bool HasCamera { get; private set; }

    public Quaternion Facing { get; private set; }

    public void Renew()
    {
        var camera = Camera.Main;
        HasCamera = camera != null;
        if (camera == null) return;
        toPicture = Camera.ViewFrom(camera.Transform.LocalToWorld) * camera.Projection;
        var area = camera.PixelArea;
        half = new Vector2(area.Width, -area.Height) / 2;
        corner = new Vector2(area.X, Host.Current.Borders.Window.Size.Y - area.Y) + half;
        near = camera.Near;
        Facing = camera.Transform.Rotation;
    }

    /// <summary>How things at a place of the world are seen: its pixel, and how that moves along each axis; null behind the camera.</summary>
    public ScreenMap? At(Vector3 place)
    {
        var seen = Vector4.Transform(new Vector4(place, 1), toPicture);
        if (!HasCamera || seen.W < Math.Min(near, 1)) return null;
        var middle = new Vector2(seen.X, seen.Y) / seen.W;
        var x = Along(toPicture.M11, toPicture.M12, toPicture.M14);
        var y = Along(toPicture.M21, toPicture.M22, toPicture.M24);
        var z = Along(toPicture.M31, toPicture.M32, toPicture.M34);
        return new ScreenMap(x, y, z, corner + (middle * half) - (x * place.X) - (y * place.Y) - (z * place.Z));

        // Things further away also move towards the middle, as they look smaller.
        Vector2 Along(float right, float up, float away) => (new Vector2(right, up) - (middle * away)) / seen.W * half;
    }
}
