namespace Driftrow.Engine.Ui;

/// <summary>Shares out the length of a row or column: what is left over among the growing, what is missing among the giving.</summary>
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
    /// <param name="wanted">The length it asks for, within its limits.</param>
    /// <param name="margins">What it keeps free along the line.</param>
    /// <param name="set">The length that was set for it.</param>
    public void Add(UiElement part, float wanted, float margins, Length set)
    {
        // Sharing starts from the length as it was set, so that limits don't give anybody more than its share.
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

    /// <summary>Fits the lengths to the room there is. Whoever meets a limit keeps it, and the others share again.</summary>
    public void Fit(float room, float gap, bool isRow)
    {
        if (float.IsInfinity(room))
            return;
        var spare = room - gaps - (gap * Math.Max(0, entries.Count - 1));
        for (var round = 0; round <= entries.Count && !Share(spare, isRow); round++) { }
    }

    /// <summary>One round; true when nobody met a limit any more.</summary>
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

    /// <summary>Where the first child begins, and what is added to each gap.</summary>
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
