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
    private Vector3 move;
    private Vector3 turn;
    private Vector3 size;
    private float alpha;
    private Vector3 restPosition;
    private Quaternion restRotation;
    private Vector3 restScale;
    private Vector3 givenPosition;
    private Quaternion givenRotation;
    private Vector3 givenScale;
    private float restAlpha;
    private float givenAlpha;

    internal RigPart(Rig rig) => this.rig = rig;

    /// <summary>The part's scene object, for poses that change more than its transform; null when it doesn't exist.</summary>
    public SceneObject? Object => part?.Object;

    public RigPart Move(float x, float y, float z = 0)
    {
        move += new Vector3(x, y, z) * rig.Weight;
        return this;
    }

    /// <summary>Rotates by degrees about x (pitch forward), y (yaw right) and z (roll left).</summary>
    public RigPart Turn(float x, float y, float z)
    {
        turn += new Vector3(x, y, z) * rig.Weight;
        return this;
    }

    public RigPart Scale(float x, float y, float z)
    {
        size *= Vector3.Lerp(Vector3.One, new Vector3(x, y, z), rig.Weight);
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
        givenPosition = restPosition;
        restRotation = part.LocalRotation;
        givenRotation = restRotation;
        restScale = part.LocalScale;
        givenScale = restScale;
        element = part.Object.Get<UiElement>();
        restAlpha = element?.Alpha ?? 1;
        givenAlpha = restAlpha;
    }

    internal void Begin()
    {
        move = Vector3.Zero;
        turn = Vector3.Zero;
        size = Vector3.One;
        alpha = 1;
        if (part == null)
            return;
        if (part.LocalPosition != givenPosition)
            restPosition += part.LocalPosition - givenPosition;
        if (part.LocalRotation != givenRotation)
            restRotation = part.LocalRotation;
        if (part.LocalScale != givenScale)
            restScale = part.LocalScale;
        if (element != null && element.Alpha != givenAlpha)
            restAlpha = element.Alpha;
    }

    internal void Apply()
    {
        if (part == null)
            return;
        givenPosition = restPosition + move;
        part.LocalPosition = givenPosition;
        givenRotation = turn == Vector3.Zero ? restRotation : restRotation * Angles.ToRotation(turn);
        part.LocalRotation = givenRotation;
        givenScale = restScale * size;
        part.LocalScale = givenScale;
        if (element != null)
        {
            givenAlpha = restAlpha * alpha;
            element.Alpha = givenAlpha;
        }
    }
}
