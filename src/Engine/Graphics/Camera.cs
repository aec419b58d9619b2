using System.Drawing;
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Looks along its object's forward axis and shows what it sees in the window or in a <see cref="RenderTarget"/>.
/// Places on the screen are in pixels from the bottom left, as those of the pointer.
/// </summary>
public sealed partial class Camera : Component
{
    private PoseTrack poses;

    /// <summary>The camera that the player looks through: the active one that is marked so, or else the first on the screen.</summary>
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

    /// <summary>From top to bottom, in degrees from 1 to 179.</summary>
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

    /// <summary>One bit for each layer that is seen.</summary>
    public int LayerMask { get; set; } = -1;

    /// <summary>Cameras of a higher depth draw over those of a lower one.</summary>
    public float Depth { get; set; }

    /// <summary>The part of the picture that is filled, the whole being (0, 0, 1, 1).</summary>
    public RectangleF Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Where the picture goes; the window when there is none.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>Draws into its target with every picture; otherwise only when <see cref="Render"/> is called.</summary>
    public bool IsLive { get; set; }

    /// <summary>Light of its own, as under water; that of the stage when left out.</summary>
    public Daylight? Daylight { get; set; }

    /// <summary>What lies behind everything: the sky when left out, see-through for <see cref="Graphics.Color.Clear"/>.</summary>
    public Graphics.Color? Background { get; set; }

    /// <summary>Whether the camera draws over what is there already, as one for things in front of the world does.</summary>
    public bool IsOverlay { get; set; }

    /// <summary>Whether its picture has shadows and contact shade. A main camera without them spares keeping their maps.</summary>
    public bool UsesShadowMaps { get; set; } = true;

    /// <summary>Draws one picture into the target now.</summary>
    public void Render() => Host.Current.Platform.Graphics.Render(this);

    /// <summary>
    /// Clears the target to zeros and draws the opaque meshes into it now, each with this shader in place of its own. The
    /// shader gets the named values of each mesh's material.
    /// </summary>
    public void RenderWithShader(Shader shader) => Host.Current.Platform.Graphics.Render(this, shader);

    public Matrix4x4 PoseAt(float blend) => poses.At(blend);

    internal void Capture() => poses.Capture(Transform);

    protected internal override void OnEnabled()
    {
        poses.Restart();
        RenderScene.Current.Add(this);
    }

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);
}
