namespace Driftrow.Engine.Ui;

/// <summary>A long list of which only the visible rows exist. Rows may differ in height.</summary>
public sealed partial class VirtualList : ScrollView
{
    /// <summary>Makes an empty row; rows are used again for other entries.</summary>
    public Func<UiElement>? MakeRow { get; set; }

    /// <summary>Writes an entry into a row.</summary>
    public Action<UiElement, int>? BindRow { get; set; }

    /// <summary>Number of entries.</summary>
    public int Count { get; set; }

    /// <summary>Writes the visible rows again, after entries changed.</summary>
    public void Refresh()
    {
    }

    public void ScrollTo(int index)
    {
    }
}
