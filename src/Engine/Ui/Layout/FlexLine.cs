namespace Driftrow.Engine.Ui;

/// <summary>Distributes the length of a row or column like flexbox: spare space by grow factors, overflow by shrink factors.</summary>
internal sealed class FlexLine
{
    private readonly List<Entry> entries = [];
    private float totalMargins;

    public int Count => entries.Count;

    public float this[int index] => entries[index].Length;

    public UiElement Part(int index) => entries[index].Part;

    public void Clear()
    {
        entries.Clear();
        totalMargins = 0;
    }

    /// <param name="child">The child.</param>
    /// <param name="wanted">The child's preferred length, within its minimum and maximum.</param>
    /// <param name="margins">The sum of the child's margins along the line.</param>
    /// <param name="declared">The child's declared width or height.</param>
    public void Add(UiElement child, float wanted, float margins, Length declared)
    {
        // Use the declared length before clamping as the basis, so that a minimum doesn't also increase a child's final length.
        var isFixed = declared.Kind == LengthKind.Units;
        var basis = isFixed ? declared.Value : wanted;
        entries.Add(new Entry(child, basis, wanted, (child.Shrink ?? (isFixed ? 0 : 1)) * basis, IsFrozen: false));
        totalMargins += margins;
    }

    public float TotalLength(float gap)
    {
        var sum = totalMargins + (gap * Math.Max(0, entries.Count - 1));
        foreach (var entry in entries)
            sum += entry.Length;
        return sum;
    }

    /// <summary>Fits the lengths to the available space. A child that reaches a limit is frozen, and the rest is redistributed.</summary>
    public void Fit(float available, float gap, bool isRow)
    {
        if (float.IsInfinity(available))
            return;
        var spare = available - totalMargins - (gap * Math.Max(0, entries.Count - 1));
        for (var round = 0; round <= entries.Count && !Distribute(spare, isRow); round++) { }
    }

    /// <summary>Runs one distribution pass. Returns true if no further child reached a limit.</summary>
    private bool Distribute(float available, bool isRow)
    {
        var remaining = available;
        var totalGrow = 0f;
        var totalShrink = 0f;
        foreach (var entry in entries)
        {
            remaining -= entry.IsFrozen ? entry.Length : entry.Basis;
            if (entry.IsFrozen)
                continue;
            totalGrow += entry.Part.Grow;
            totalShrink += entry.ShrinkWeight;
        }

        var isDone = true;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.IsFrozen)
                continue;
            var fraction = remaining > 0 ? Part(entry.Part.Grow, totalGrow) : Part(entry.ShrinkWeight, totalShrink);
            var wanted = Math.Max(0, entry.Basis + (remaining * fraction));
            var length = isRow ? entry.Part.ClampWidth(wanted) : entry.Part.ClampHeight(wanted);
            entries[i] = entry with { Length = length, IsFrozen = length != wanted };
            isDone &= length == wanted;
        }

        return isDone;

        static float Part(float own, float all) => all > 0 ? own / all : 0;
    }

    /// <summary>Returns the offset of the first child and the space added to each gap.</summary>
    public (float Start, float Extra) JustifyOffsets(Justify justify, float remaining)
    {
        if (remaining <= 0)
            return (
                justify == Ui.Justify.Center ? remaining / 2
                : justify == Ui.Justify.End ? remaining
                : 0,
                0
            );
        return justify switch
        {
            Ui.Justify.Center => (remaining / 2, 0),
            Ui.Justify.End => (remaining, 0),
            Ui.Justify.Between when entries.Count > 1 => (0, remaining / (entries.Count - 1)),
            Ui.Justify.Around or Ui.Justify.Between when entries.Count > 0 => (remaining / entries.Count / 2, remaining / entries.Count),
            _ => (0, 0),
        };
    }

    private readonly record struct Entry(UiElement Part, float Basis, float Length, float ShrinkWeight, bool IsFrozen);
}
