namespace Driftrow.Engine.Ui;

/// <summary>A long list of which only the visible rows exist. Rows may differ in height.</summary>
public sealed class VirtualList : ScrollView
{
    private const float GuessedHeight = 44;

    private readonly List<Row> rows = [];
    private readonly List<float> heights = [];
    private float knownWidth;

    /// <summary>Makes an empty row; rows are used again for other entries.</summary>
    public Func<UiElement>? MakeRow { get; set; }

    /// <summary>Writes an entry into a row.</summary>
    public Action<UiElement, int>? BindRow { get; set; }

    /// <summary>Number of entries.</summary>
    public int Count
    {
        get => heights.Count;
        set
        {
            if (value == heights.Count) return;
            if (value < heights.Count) heights.RemoveRange(value, heights.Count - value);
            while (heights.Count < value) heights.Add(GuessedHeight);
            Content.Height = Total(heights.Count);
        }
    }

    /// <summary>Writes the visible rows again, after entries changed.</summary>
    public void Refresh()
    {
        foreach (var row in rows) row.Index = -1;
        Update();
    }

    public void ScrollTo(int index)
    {
        // The rows on the way there tell their true heights only when they are written.
        for (var tries = 0; tries < 3; tries++)
        {
            var top = Total(Math.Clamp(index, 0, Math.Max(0, Count - 1)));
            Offset = new(0, index >= Count - 1 ? Range.Y : top);
            Update();
        }
    }

    protected internal override void OnLateFrame() => Update();

    private float Total(int count)
    {
        var sum = 0f;
        for (var i = 0; i < count; i++) sum += heights[i];
        return sum;
    }

    private void Update()
    {
        if (MakeRow == null || BindRow == null) return;
        var width = Size.X - Padding.Horizontal;
        if (width != knownWidth)
        {
            knownWidth = width;
            foreach (var row in rows) row.Index = -1;
        }

        var (first, top) = FirstVisible();
        var bottom = Offset.Y + Size.Y;
        var used = 0;
        for (var index = first; index < Count && top < bottom; index++)
        {
            top += Show(RowFor(used++), index, top, width);
        }

        for (var i = used; i < rows.Count; i++) rows[i].Element.Object.SetActive(false);
        Content.Height = Total(Count);
    }

    private (int Index, float Top) FirstVisible()
    {
        var (index, top) = (0, 0f);
        while (index < Count - 1 && top + heights[index] <= Offset.Y) top += heights[index++];
        return (index, top);
    }

    private Row RowFor(int place)
    {
        if (place == rows.Count)
        {
            var made = Put(MakeRow!());
            (made.Floats, made.Anchors) = (true, Anchors.TopEdge);
            rows.Add(new Row(made));
        }

        return rows[place];
    }

    private float Show(Row row, int index, float top, float width)
    {
        row.Element.Object.SetActive(true);
        if (row.Index != index)
        {
            row.Index = index;
            BindRow!(row.Element, index);
            heights[index] = row.Element.WantedHeight(width, float.PositiveInfinity) + row.Element.Margin.Vertical;
        }

        row.Element.Position = new(0, -top);
        return heights[index];
    }

    private sealed class Row(UiElement element)
    {
        public UiElement Element => element;

        /// <summary>The entry the row shows, or -1 for none.</summary>
        public int Index { get; set; } = -1;
    }
}
