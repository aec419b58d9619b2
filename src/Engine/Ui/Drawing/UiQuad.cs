using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Ui;

/// <summary>A rectangle ready to be drawn, as the shader reads it. Colours are packed, red first.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiQuad
{
    /// <summary>Pixels for a unit to the right, and for one upwards.</summary>
    public Vector4 Axes;

    /// <summary>Pixels of the origin, then a plate's light on the upper edge, a letter's slant or a round picture's filling, then the depth.</summary>
    public Vector4 Origin;

    /// <summary>Lower left corner and size in units.</summary>
    public Vector4 Area;

    /// <summary>Plate: radius, border, blur and drop of the shadow. Letter: thickening in pixels of the atlas, softness.</summary>
    public Vector4 Shape;

    /// <summary>Left, top, width and height of the part of the texture.</summary>
    public Vector4 Region;

    /// <summary>Left, top, right and bottom in pixels.</summary>
    public Vector4 Clip;

    public uint Top;
    public uint Bottom;
    public uint Border;
    public uint Shadow;
}
