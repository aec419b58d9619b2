namespace Driftrow.Engine.Ui;

/// <summary>A long list of which only the visible rows exist. Rows may differ in height.</summary>
public sealed class VirtualList : ScrollView
{
    private const int MaxScrollPasses = 16;

    private readonly List<Row> rows = [];
    private readonly List<float> heights = [];
    private float lastWidth;

    /// <summary>The height assumed for rows that were never shown. Scrolling is smoothest when no row is shorter.</summary>
    public float EstimatedRowHeight { get; set; } = 44;

    /// <summary>Creates an empty row. Rows are recycled for other entries.</summary>
    public Func<UiElement>? MakeRow { get; set; }

    /// <summary>Fills a row with the entry at an index.</summary>
    public Action<UiElement, int>? BindRow { get; set; }

    /// <summary>Provides <see cref="Count"/> before rows are bound, for entries that can change at any time.</summary>
    public Func<int>? CountSource { get; set; }

    /// <summary>Number of entries.</summary>
    public int Count
    {
        get => heights.Count;
        set
        {
            if (value == heights.Count)
                return;
            if (value < heights.Count)
                heights.RemoveRange(value, heights.Count - value);
            foreach (var row in rows)
                row.IsStale |= row.Index >= value;
            while (heights.Count < value)
                heights.Add(EstimatedRowHeight);
            Content.Height = HeightOfFirst(heights.Count);
        }
    }

    /// <summary>Rebinds the visible rows immediately. Call it after entries changed.</summary>
    public void Refresh()
    {
        Invalidate();
        Update();
    }

    /// <summary>Marks the visible rows to be rebound before this step ends.</summary>
    public void Invalidate()
    {
        if (CountSource != null)
            Count = CountSource();
        foreach (var row in rows)
            row.IsStale = true;
    }

    public void ScrollTo(int index)
    {
        // A row's real height is only known once it is bound, which can move the target, so repeat until it is stable.
        for (var pass = 0; pass < MaxScrollPasses; pass++)
        {
            var target = OffsetOf(index);
            Offset = new(0, target);
            Update();
            if (OffsetOf(index) == target)
                return;
        }
    }

    protected internal override void OnLateFrame() => Update();

    private float OffsetOf(int index) => index >= Count - 1 ? Range.Y : HeightOfFirst(Math.Max(0, index));

    private float HeightOfFirst(int count)
    {
        var sum = 0f;
        for (var i = 0; i < count; i++)
            sum += heights[i];
        return sum;
    }

    private void Update()
    {
        if (MakeRow == null || BindRow == null)
            return;
        if (CountSource != null)
            Count = CountSource();
        var width = Size.X - Padding.Horizontal;
        foreach (var row in rows)
        {
            row.IsInUse = false;
            row.IsStale |= width != lastWidth;
        }

        lastWidth = width;
        var (index, top) = FirstVisible();
        var bottom = Offset.Y + Size.Y;
        var grown = 0f;
        for (var siblingIndex = 0; index < Count && top < bottom; index++, siblingIndex++)
        {
            var row = RowFor(index);
            var estimated = heights[index];
            Show(row, index, top, width);
            if (row.Element.Transform.SiblingIndex != siblingIndex)
                row.Element.Transform.SiblingIndex = siblingIndex;
            // Keep the visible rows in place when a row that starts above the view is taller than estimated.
            if (top < Offset.Y)
                grown += heights[index] - estimated;
            top += heights[index];
        }

        foreach (var row in rows)
            row.Element.Object.SetActive(row.IsInUse);
        Content.Height = HeightOfFirst(Count);
        if (grown != 0)
            ShiftOffset(grown);
    }

    private (int Index, float Top) FirstVisible()
    {
        var index = 0;
        var top = 0f;
        while (index < Count - 1 && top + heights[index] <= Offset.Y)
            top += heights[index++];
        return (index, top);
    }

    /// <summary>Returns the row already bound to an entry, or else the free row whose entry is furthest from it, or a new row.</summary>
    private Row RowFor(int index)
    {
        Row? best = null;
        foreach (var row in rows)
        {
            if (row.IsInUse)
                continue;
            if (row.Index == index)
                return row;
            if (best == null || Math.Abs(row.Index - index) > Math.Abs(best.Index - index))
                best = row;
        }

        return best ?? AddRow();
    }

    private Row AddRow()
    {
        var created = Put(MakeRow!());
        created.Floats = true;
        created.Anchors = Anchors.TopEdge;
        rows.Add(new Row(created));
        return rows[^1];
    }

    private void Show(Row row, int index, float top, float width)
    {
        row.IsInUse = true;
        row.Element.Object.SetActive(true);
        if (row.Index != index || row.IsStale)
        {
            row.Index = index;
            row.IsStale = false;
            BindRow!(row.Element, index);
            heights[index] = row.Element.PreferredHeight(width, float.PositiveInfinity) + row.Element.Margin.Vertical;
        }

        row.Element.Position = new(0, -top);
    }

    private sealed class Row(UiElement element)
    {
        public UiElement Element => element;

        /// <summary>The index of the bound entry, or -1.</summary>
        public int Index { get; set; } = -1;

        /// <summary>Whether the row must be rebound.</summary>
        public bool IsStale { get; set; }

        public bool IsInUse { get; set; }
    }
}
