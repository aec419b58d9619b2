using System.Numerics;
using Driftrow.Engine.Ui;

namespace Driftrow.Engine.Animation;

/// <summary>
/// One animated object. Poses add offsets to its rest pose, and the offsets accumulate. Changes that other code or a layout makes to its
/// transform become part of the rest pose.
/// </summary>
public sealed class RigPart
{
    private readonly Rig rig;
    private Transform? part;
    private UiElement? element;
    private Vector3 offset;
    private Vector3 angles;
    private Vector3 scale;
    private float alpha;
    private Vector3 restPosition;
    private Quaternion restRotation;
    private Vector3 restScale;
    private Vector3 appliedPosition;
    private Quaternion appliedRotation;
    private Vector3 appliedScale;
    private float restAlpha;
    private float appliedAlpha;

    internal RigPart(Rig rig) => this.rig = rig;

    /// <summary>The part's scene object, for poses that change more than its transform; null when it doesn't exist.</summary>
    public SceneObject? Object => part?.Object;

    public RigPart Move(float x, float y, float z = 0)
    {
        offset += new Vector3(x, y, z) * rig.Weight;
        return this;
    }

    /// <summary>Rotates by degrees about x (pitch forward), y (yaw right) and z (roll left).</summary>
    public RigPart Rotate(float x, float y, float z)
    {
        angles += new Vector3(x, y, z) * rig.Weight;
        return this;
    }

    public RigPart Scale(float x, float y, float z)
    {
        scale *= Vector3.Lerp(Vector3.One, new Vector3(x, y, z), rig.Weight);
        return this;
    }

    public RigPart Scale(float factor) => Scale(factor, factor, factor);

    /// <summary>Squashes (below 1) or stretches (above 1) the part vertically, preserving its volume.</summary>
    public RigPart Squash(float height)
    {
        var width = 1 / MathF.Sqrt(MathF.Max(height, 0.01f));
        return Scale(width, height, width);
    }

    /// <summary>Multiplies the opacity of a UI element: 0 hides it, 1 leaves it unchanged.</summary>
    public RigPart Fade(float opacity)
    {
        alpha *= float.Lerp(1, opacity, rig.Weight);
        return this;
    }

    internal void Bind(Transform? target)
    {
        if (part == target)
            return;
        part = target;
        if (part == null)
            return;
        restPosition = part.LocalPosition;
        appliedPosition = restPosition;
        restRotation = part.LocalRotation;
        appliedRotation = restRotation;
        restScale = part.LocalScale;
        appliedScale = restScale;
        element = part.Object.Get<UiElement>();
        restAlpha = element?.Alpha ?? 1;
        appliedAlpha = restAlpha;
    }

    internal void Begin()
    {
        offset = Vector3.Zero;
        angles = Vector3.Zero;
        scale = Vector3.One;
        alpha = 1;
        if (part == null)
            return;
        if (part.LocalPosition != appliedPosition)
            restPosition += part.LocalPosition - appliedPosition;
        if (part.LocalRotation != appliedRotation)
            restRotation = part.LocalRotation;
        if (part.LocalScale != appliedScale)
            restScale = part.LocalScale;
        if (element != null && element.Alpha != appliedAlpha)
            restAlpha = element.Alpha;
    }

    internal void Apply()
    {
        if (part == null)
            return;
        appliedPosition = restPosition + offset;
        part.LocalPosition = appliedPosition;
        appliedRotation = angles == Vector3.Zero ? restRotation : restRotation * Angles.ToRotation(angles);
        part.LocalRotation = appliedRotation;
        appliedScale = restScale * scale;
        part.LocalScale = appliedScale;
        if (element != null)
        {
            appliedAlpha = restAlpha * alpha;
            element.Alpha = appliedAlpha;
        }
    }
}
