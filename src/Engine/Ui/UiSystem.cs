using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>What the interface keeps in its host: canvases, pointer, focus and the picture of the last steps.</summary>
public sealed class UiSystem : IHostService
{
    private readonly List<Canvas> canvases = [];
    private readonly UiPainter painter = new();
    private readonly UiDrawList list = new();
    private int numbers;

    internal PointerRouter Pointer { get; } = new();

    internal UiTasks Tasks { get; } = new();

    internal Dictionary<string, Action<UiElement>> Rules { get; } = [];

    internal TextField? Focused { get; private set; }

    /// <summary>The canvases that are shown, the lowest first.</summary>
    internal List<Canvas> Canvases => canvases;

    /// <summary>What to draw between the last two steps.</summary>
    public UiDrawList Draw(float blend)
    {
        list.Compose(painter, blend);
        return list;
    }

    void IHostService.OnLate()
    {
        Tasks.Update();
        canvases.Sort(static (a, b) => a.Rank != b.Rank ? a.Rank.CompareTo(b.Rank) : a.Number.CompareTo(b.Number));
        painter.BeginStep();
        foreach (var canvas in canvases)
        {
            canvas.EnsureLayout();
            if (canvas.View() is { } view) painter.Show(canvas, view);
        }
    }

    internal int NextNumber() => numbers++;

    internal void Add(Canvas canvas) => canvases.Add(canvas);

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal void Focus(TextField? field) => Focused = field;

    internal void HitsAt(Vector2 point, List<UiElement> hits)
    {
    }
}
