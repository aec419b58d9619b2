using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Ui;

/// <summary>The UI's draw items and clip rectangles after one step.</summary>
internal sealed class UiFrame
{
    public List<UiItem> Items { get; } = [];

    public List<UiClip> Clips { get; } = [];

    public void Clear()
    {
        Items.Clear();
        Clips.Clear();
    }

    public ref UiItem Add(UiItem item)
    {
        Items.Add(item);
        return ref CollectionsMarshal.AsSpan(Items)[^1];
    }

    /// <summary>Adds a clip rectangle, intersected with the enclosing one, and returns its index.</summary>
    public int AddClip((Vector2 Min, Vector2 Max) area, int parentClip, int previousIndex)
    {
        if (parentClip >= 0)
        {
            area.Min = Vector2.Max(area.Min, Clips[parentClip].Min);
            area.Max = Vector2.Min(area.Max, Clips[parentClip].Max);
        }

        Clips.Add(new UiClip(area.Min, area.Max, previousIndex));
        return Clips.Count - 1;
    }
}
