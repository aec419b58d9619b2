using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Ui;

/// <summary>The instance data of one UI quad, as the shader reads it. Colours are packed RGBA.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiQuad
{
    /// <summary>The local x axis (xy) and y axis (zw), in pixels per unit.</summary>
    public Vector4 Axes;

    /// <summary>xy: the origin in pixels. z: a box's highlight, a glyph's slant or a radial fill's amount. w: the depth.</summary>
    public Vector4 Origin;

    /// <summary>Lower left corner and size in units.</summary>
    public Vector4 Area;

    /// <summary>
    /// For a box: radius, border width, shadow blur and shadow offset. For a glyph: outline width in atlas pixels, softness and the atlas's
    /// distance range.
    /// </summary>
    public Vector4 Shape;

    /// <summary>The texture region: left, top, width and height.</summary>
    public Vector4 Region;

    /// <summary>The clip rectangle in pixels: left, top, right and bottom.</summary>
    public Vector4 Clip;

    public uint Top;
    public uint Bottom;
    public uint Border;
    public uint Shadow;
}
