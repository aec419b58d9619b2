using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// The region of its parent that an element is anchored to, in fractions from the bottom left (0, 0) to the top right (1, 1). On an axis
/// where Min equals Max the element keeps its own size; otherwise it stretches between them.
/// </summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max)
{
    public static readonly Anchors Fill = new(Vector2.Zero, Vector2.One);
    public static readonly Anchors Center = At(0.5f, 0.5f);
    public static readonly Anchors Top = At(0.5f, 1);
    public static readonly Anchors Bottom = At(0.5f, 0);
    public static readonly Anchors Left = At(0, 0.5f);
    public static readonly Anchors Right = At(1, 0.5f);
    public static readonly Anchors TopLeft = At(0, 1);
    public static readonly Anchors TopRight = At(1, 1);
    public static readonly Anchors BottomLeft = At(0, 0);
    public static readonly Anchors BottomRight = At(1, 0);
    public static readonly Anchors TopEdge = new(new(0, 1), Vector2.One);
    public static readonly Anchors BottomEdge = new(Vector2.Zero, new(1, 0));

    public static Anchors At(float x, float y) => new(new(x, y), new(x, y));

    /// <summary>The pivot that keeps an element inside the parent at these anchors.</summary>
    public Vector2 Middle => (Min + Max) / 2;
}
