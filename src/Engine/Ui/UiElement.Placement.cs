using System.Numerics;

namespace Driftrow.Engine.Ui;

// The layout properties. Changing any of them lays out the canvas again, once, before the next frame.
public partial class UiElement
{
    /// <summary>The element's anchors in a parent with <see cref="Arrangement.Free"/>, or when <see cref="Floats"/> is set.</summary>
    public Anchors Anchors
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = Anchors.Center;

    /// <summary>
    /// The point of the element that is placed at the anchor, in fractions of its size. If null, it equals the anchor, which keeps the
    /// element inside its parent.
    /// </summary>
    public Vector2? AnchorPivot
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The origin for rotation and scaling, in fractions of the element's size.</summary>
    public Vector2 Pivot
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = new(0.5f, 0.5f);

    /// <summary>
    /// Keeps the element out of its parent's row, column or grid: it is placed by its anchors, over the whole parent.
    /// </summary>
    public bool Floats
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    public Length Width
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    public Length Height
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    public float MinWidth
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    public float MinHeight
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    public float MaxWidth
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = float.PositiveInfinity;

    public float MaxHeight
    {
        get;
        set => SetLayoutProperty(ref field, value);
    } = float.PositiveInfinity;

    /// <summary>The ratio of height to width; 0 for none.</summary>
    public float Aspect
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The space around the element.</summary>
    public Edges Margin
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The space between the element's edges and its content.</summary>
    public Edges Padding
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The element's weight when spare space in its row or column is distributed.</summary>
    public float Grow
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The element's weight when its row or column must shrink. If null, 0 for a size in units and otherwise 1.</summary>
    public float? Shrink
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The element's cross-axis alignment; null for the parent's <see cref="AlignItems"/>.</summary>
    public Align? AlignSelf
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>How children are placed.</summary>
    public Arrangement Arrange
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Makes a row a column while its children don't fit side by side.</summary>
    public bool StacksWhenNarrow
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The space between children.</summary>
    public float Gap
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The space between the rows of a grid; null for <see cref="Gap"/>.</summary>
    public float? RowGap
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The children's cross-axis alignment. If null, they are centred in a row and stretched in a column.</summary>
    public Align? AlignItems
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The children's alignment along the row or column.</summary>
    public Justify Justify
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Number of columns of a grid; 0 for as many as fit <see cref="CellSize"/>.</summary>
    public int Columns
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>The size of a grid's cells. A width or height of 0 is computed from the columns or the content.</summary>
    public Vector2 CellSize
    {
        get;
        set => SetLayoutProperty(ref field, value);
    }

    /// <summary>Sets the width and height.</summary>
    public void SetSize(Length width, Length height)
    {
        Width = width;
        Height = height;
    }

    protected void SetLayoutProperty<T>(ref T backingField, T value)
    {
        if (EqualityComparer<T>.Default.Equals(backingField, value))
            return;
        backingField = value;
        InvalidateLayout();
    }
}
