using System.Drawing;
using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Renders the view along its object's forward axis into the window or a <see cref="RenderTarget"/>. Screen positions are in pixels from
/// the bottom left, like pointer positions.
/// </summary>
public sealed partial class Camera : Component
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

    /// <summary>Renders into the target immediately.</summary>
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
