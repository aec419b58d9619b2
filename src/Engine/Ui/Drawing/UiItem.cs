using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A box, image or text that an element drew in one step.</summary>
internal struct UiItem
{
    /// <summary>A <see cref="BoxLook"/>, <see cref="Graphics.Sprite"/> or <see cref="TextBlock"/>.</summary>
    public object Content;

    /// <summary>The index of the same item in the previous step, or -1.</summary>
    public int PreviousIndex;

    /// <summary>The matrix from the element's local space to pixels from the upper left.</summary>
    public Matrix3x2 ToScreen;

    /// <summary>The depth for testing against the world, from 0 to 1; 0 for items drawn over the world.</summary>
    public float Depth;

    public UiRect Area;
    public float Alpha;
    public Color Tint;

    /// <summary>The index of the item's clip rectangle, or -1.</summary>
    public int ClipIndex;

    /// <summary>Whether the item is greyed out.</summary>
    public bool IsGrey;

    public float Fill;
    public FillFrom FillFrom;
    public TextLook? TextLook;
    public int VisibleGlyphs;
}
