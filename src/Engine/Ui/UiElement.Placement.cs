using System.Numerics;

namespace Driftrow.Engine.Ui;

// What an element asks of the layout. Changing any of it lays out the canvas again, once, before the next picture.
public partial class UiElement
{
    /// <summary>What the element holds on to in a parent that arranges freely; see also <see cref="Floats"/>.</summary>
    public Anchors Anchors
    {
        get;
        set => Change(ref field, value);
    } = Anchors.Center;

    /// <summary>
    /// The point of the element that stands at the anchor, in shares of its size; unset, the same share as the anchor's,
    /// which keeps the element inside its parent.
    /// </summary>
    public Vector2? AnchorPivot
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The point where the element's transform sits, about which it turns and grows, in shares of its size.</summary>
    public Vector2 Pivot
    {
        get;
        set => Change(ref field, value);
    } = new(0.5f, 0.5f);

    /// <summary>
    /// Keeps the element out of its parent's row, column or grid: it is placed by its anchors, over the whole parent.
    /// </summary>
    public bool Floats
    {
        get;
        set => Change(ref field, value);
    }

    public Length Width
    {
        get;
        set => Change(ref field, value);
    }

    public Length Height
    {
        get;
        set => Change(ref field, value);
    }

    public float MinWidth
    {
        get;
        set => Change(ref field, value);
    }

    public float MinHeight
    {
        get;
        set => Change(ref field, value);
    }

    public float MaxWidth
    {
        get;
        set => Change(ref field, value);
    } = float.PositiveInfinity;

    public float MaxHeight
    {
        get;
        set => Change(ref field, value);
    } = float.PositiveInfinity;

    /// <summary>Height as a share of the width, for what must keep its shape; 0 for none.</summary>
    public float Aspect
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Room kept free around the element.</summary>
    public Edges Margin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Room kept free between the element's edges and its content.</summary>
    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The element's share of the room left over in its row or column.</summary>
    public float Grow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The element's share of what is missing in its row or column. Unset, only sizes in units hold.</summary>
    public float? Shrink
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Place across the row or column; unset, the parent's <see cref="AlignItems"/>.</summary>
    public Align? AlignSelf
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How children are placed.</summary>
    public Arrangement Arrange
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Makes a row a column while its children don't fit side by side.</summary>
    public bool StacksWhenNarrow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Room between children.</summary>
    public float Gap
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Room between the rows of a grid; unset, <see cref="Gap"/>.</summary>
    public float? RowGap
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Place of children across the row or column; unset, the middle of a row and the width of a column.</summary>
    public Align? AlignItems
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Place of the children along the row or column.</summary>
    public Justify Justify
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Number of columns of a grid; 0 for as many as fit <see cref="CellSize"/>.</summary>
    public int Columns
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Size of a grid's cells; a side of 0 follows from the columns or the content.</summary>
    public Vector2 CellSize
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Sets both sizes.</summary>
    public void SetSize(Length width, Length height)
    {
        Width = width;
        Height = height;
    }

    protected void Change<T>(ref T kept, T value)
    {
        if (EqualityComparer<T>.Default.Equals(kept, value))
            return;
        kept = value;
        NeedsLayout();
    }
}
