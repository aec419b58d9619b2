namespace Driftrow.Engine.Ui;

/// <summary>Distributes the length of a row or column like flexbox: spare space by grow factors, overflow by shrink factors.</summary>
internal sealed class FlexLine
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
    /// <param name="wanted">The child's preferred length, within its minimum and maximum.</param>
    /// <param name="margins">The sum of the child's margins along the line.</param>
    /// <param name="set">The child's declared width or height.</param>
    public void Add(UiElement part, float wanted, float margins, Length set)
    {
        // Use the declared length before clamping as the basis, so that a minimum doesn't also increase a child's final length.
        var isFixed = set.Kind == LengthKind.Units;
        var basis = isFixed ? set.Value : wanted;
        entries.Add(new Entry(part, basis, wanted, (part.Shrink ?? (isFixed ? 0 : 1)) * basis, IsSettled: false));
        gaps += margins;
    }

    public float Sum(float gap)
    {
        var sum = gaps + (gap * Math.Max(0, entries.Count - 1));
        foreach (var entry in entries)
            sum += entry.Length;
        return sum;
    }

    /// <summary>Fits the lengths to the available space. A child that reaches a limit is frozen, and the rest is redistributed.</summary>
    public void Fit(float room, float gap, bool isRow)
    {
        if (float.IsInfinity(room))
            return;
        var spare = room - gaps - (gap * Math.Max(0, entries.Count - 1));
        for (var round = 0; round <= entries.Count && !Share(spare, isRow); round++) { }
    }

    /// <summary>Runs one distribution pass. Returns true if no further child reached a limit.</summary>
    private bool Share(float room, bool isRow)
    {
        var left = room;
        var growing = 0f;
        var giving = 0f;
        foreach (var entry in entries)
        {
            left -= entry.IsSettled ? entry.Length : entry.Basis;
            if (entry.IsSettled)
                continue;
            growing += entry.Part.Grow;
            giving += entry.Giving;
        }

        var isDone = true;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.IsSettled)
                continue;
            var share = left > 0 ? Part(entry.Part.Grow, growing) : Part(entry.Giving, giving);
            var wanted = Math.Max(0, entry.Basis + (left * share));
            var length = isRow ? entry.Part.ClampWidth(wanted) : entry.Part.ClampHeight(wanted);
            entries[i] = entry with { Length = length, IsSettled = length != wanted };
            isDone &= length == wanted;
        }

        return isDone;

        static float Part(float own, float all) => all > 0 ? own / all : 0;
    }

    /// <summary>Returns the offset of the first child and the space added to each gap.</summary>
    public (float Start, float Extra) Spread(Justify spread, float left)
    {
        if (left <= 0)
            return (
                spread == Ui.Justify.Center ? left / 2
                : spread == Ui.Justify.End ? left
                : 0,
                0
            );
        return spread switch
        {
            Ui.Justify.Center => (left / 2, 0),
            Ui.Justify.End => (left, 0),
            Ui.Justify.Between when entries.Count > 1 => (0, left / (entries.Count - 1)),
            Ui.Justify.Around or Ui.Justify.Between when entries.Count > 0 => (left / entries.Count / 2, left / entries.Count),
            _ => (0, 0),
        };
    }

    private readonly record struct Entry(UiElement Part, float Basis, float Length, float Giving, bool IsSettled);
}
