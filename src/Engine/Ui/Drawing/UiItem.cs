using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>One thing an element shows after a step of the rules: a plate, a picture or a text.</summary>
internal struct UiItem
{
    /// <summary>A <see cref="BoxLook"/>, <see cref="Graphics.Sprite"/> or <see cref="TextBlock"/>.</summary>
    public object What;

    /// <summary>The same thing after the step before: its place in that list, or -1.</summary>
    public int Before;

    /// <summary>From the element's space to pixels from the upper left.</summary>
    public Matrix3x2 Place;

    /// <summary>How deep it lies in the world, from 0 to 1; 0 above it.</summary>
    public float Depth;

    public UiRect Area;
    public float Alpha;
    public Color Tint;

    /// <summary>The area beyond which nothing shows: its place in the list of clips, or -1.</summary>
    public int Clip;

    /// <summary>Shown without its colours.</summary>
    public bool IsGrey;

    public float Fill;
    public FillFrom From;
    public TextLook? TextLook;
    public int Letters;
}
