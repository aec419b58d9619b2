/// <summary>The ordered rows of a UI list, built from one template under one parent.</summary>
public sealed class ListRows<TRow>(Template listItem, Transform parent)
    where TRow : Component
{
    private readonly List<TRow> rows = [];

    public IReadOnlyList<TRow> Shown => rows;

    /// <param name="setup">Runs before the row's <c>OnCreated</c>.</param>
    public TRow Add(Action<TRow>? setup = null)
    {
        var row = listItem.Build(parent, setup);
        rows.Add(row);
        return row;
    }

    public void Remove(TRow row)
    {
        if (rows.Remove(row))
            Scenes.Destroy(row.Object);
    }

    public void Clear()
    {
        rows.ForEach(static row => Scenes.Destroy(row.Object));
        rows.Clear();
    }
}
