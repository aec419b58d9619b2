namespace Driftrow.Engine.Ui;

/// <summary>Shares out the length of a row or column: what is left over among the growing, what is missing among the giving.</summary>
internal sealed class Line
{
    private readonly List<Entry> entries = [];
    private float gaps;

    public int Count => entries.Count;

    public float this[int index] => entries[index].Length;

    public UiElement Part(int index) => entries[index].Part;

    public void Clear()
    {
        entries.Clear();
        gaps = 0;
    }

    /// <param name="part">The child.</param>
    /// <param name="wanted">The length it asks for.</param>
    /// <param name="margins">What it keeps free along the line.</param>
    /// <param name="isFixed">Whether its length is set in units.</param>
    public void Add(UiElement part, float wanted, float margins, bool isFixed)
    {
        var shrink = part.Shrink ?? (isFixed ? 0 : 1);
        entries.Add(new Entry(part, wanted, margins, shrink * wanted));
        gaps += margins;
    }

    public float Sum(float gap)
    {
        var sum = gaps + (gap * Math.Max(0, entries.Count - 1));
        foreach (var entry in entries) sum += entry.Length;
        return sum;
    }

    /// <summary>Fits the lengths to the room there is.</summary>
    public void Fit(float room, float gap, bool isRow)
    {
        var left = room - Sum(gap);
        if (Math.Abs(left) < 0.01f) return;
        float shares = 0;
        foreach (var entry in entries) shares += left > 0 ? entry.Part.Grow : entry.Giving;
        if (shares <= 0) return;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            var share = (left > 0 ? entry.Part.Grow : entry.Giving) / shares;
            var length = Math.Max(0, entry.Length + (left * share));
            entries[i] = entry with { Length = isRow ? entry.Part.ClampWidth(length) : entry.Part.ClampHeight(length) };
        }
    }

    /// <summary>Where the first child begins, and what is added to each gap.</summary>
    public (float Start, float Extra) Spread(Spread spread, float left)
    {
        if (left <= 0) return (spread == Ui.Spread.Center ? left / 2 : spread == Ui.Spread.End ? left : 0, 0);
        return spread switch
        {
            Ui.Spread.Center => (left / 2, 0),
            Ui.Spread.End => (left, 0),
            Ui.Spread.Between when entries.Count > 1 => (0, left / (entries.Count - 1)),
            Ui.Spread.Around or Ui.Spread.Between when entries.Count > 0 => (left / entries.Count / 2, left / entries.Count),
            _ => (0, 0),
        };
    }

    private readonly record struct Entry(UiElement Part, float Length, float Margins, float Giving);
}
