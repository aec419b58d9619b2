using System.Numerics;
using Driftrow.Engine.Input;

namespace Driftrow.Engine.Ui;

/// <summary>
/// The host service that runs the UI: it owns the canvases, pointer routing, text focus and the draw items of the last two steps.
/// </summary>
public sealed class UiSystem : IHostService
{
    private readonly List<Canvas> canvases = [];
    private readonly UiPainter painter = new();
    private readonly UiDrawList list = new();
    private int nextSequenceNumber;

    /// <summary>The highest modal canvas at the end of the last step, so that one key never closes two of them.</summary>
    private Canvas? topModal;

    /// <summary>Whether the UI was ever drawn. Headless runs never draw it, and skip painting.</summary>
    private bool isRendered;

    public UiSystem() => Pointer = new PointerRouter(this);

    /// <summary>Called for every button click before the button's own listeners, for example to play a sound.</summary>
    public Action<Button>? ButtonClicked { get; set; }

    /// <summary>Whether a modal canvas was shown at the end of the last step.</summary>
    public bool HasModal => topModal != null;

    /// <summary>Whether the game's canvases and objects currently receive pointer events.</summary>
    internal bool GameReceivesInput { get; private set; } = true;

    internal PointerRouter Pointer { get; }

    internal WorldViews Views { get; } = new();

    internal UiTasks Tasks { get; } = new();

    internal Dictionary<string, Action<UiElement>> StyleRules { get; } = [];

    internal Edges SafeArea { get; set; }

    internal TextField? Focused { get; private set; }

    /// <summary>The canvases that are shown, the lowest first.</summary>
    internal List<Canvas> Canvases => canvases;

    /// <summary>The enabled sorting overrides, the lowest first.</summary>
    internal List<SortingOverride> Overrides { get; } = [];

    /// <summary>Returns the UI's draw list, interpolated between the last two steps.</summary>
    public UiDrawList Draw(float blend)
    {
        if (!isRendered)
            Paint();
        isRendered = true;
        list.Compose(painter, blend);
        return list;
    }

    void IHostService.OnInput()
    {
        GameReceivesInput = EventSystem.AllowsInput;
        Views.Update();
        Pointer.Update();
    }

    void IHostService.OnLate()
    {
        Tasks.Update();
        Views.Update();
        Sort();
        topModal = canvases.FindLast(static canvas => canvas.IsModal && canvas.IsActiveAndEnabled);
        Host.Current.Input.IsCaptured = topModal != null;
        canvases.ForEach(static canvas => canvas.EnsureLayout());
        if (isRendered)
            Paint();
    }

    internal bool IsAboveModals(Canvas canvas) => topModal == null || Compare(canvas, topModal) >= 0;

    internal int NextSequenceNumber() => nextSequenceNumber++;

    internal void Add(Canvas canvas) => canvases.Add(canvas);

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal void Focus(TextField? field)
    {
        Focused = field;
        Keys.AreCapturedByText = field != null;
    }

    /// <param name="point">The screen position, in pixels from the bottom left.</param>
    /// <param name="hits">The list that the hit elements are added to, the topmost first.</param>
    /// <param name="onlyTopmost">Whether to stop at the first hit.</param>
    internal void HitsAt(Vector2 point, List<UiElement> hits, bool onlyTopmost = false)
    {
        Sort();
        var fromTop = new Vector2(point.X, Host.Current.Platform.Window.Size.Y - point.Y);
        var canvas = canvases.Count - 1;
        var sortingOverride = GameReceivesInput ? Overrides.Count - 1 : -1;
        while (canvas >= 0 && !(onlyTopmost && hits.Count > 0))
        {
            if (sortingOverride >= 0 && Overrides[sortingOverride].SortOrder >= canvases[canvas].SortKey)
            {
                HitTest.Collect(Overrides[sortingOverride--], fromTop, hits, onlyTopmost);
                continue;
            }

            if (GameReceivesInput || canvases[canvas].IsDocument)
                HitTest.Collect(canvases[canvas], fromTop, hits, onlyTopmost);
            canvas--;
        }
    }

    private void Paint()
    {
        painter.BeginStep();
        var next = 0;
        foreach (var canvas in canvases)
        {
            while (next < Overrides.Count && Overrides[next].SortOrder < canvas.SortKey)
                Paint(Overrides[next++]);
            if (canvas.GetProjection() is { } view)
                painter.Record(canvas, view);
        }

        while (next < Overrides.Count)
            Paint(Overrides[next++]);
    }

    private void Paint(SortingOverride sortingOverride)
    {
        if (sortingOverride.Element?.Canvas?.GetProjection() is { } view)
            painter.Record(sortingOverride.Element, view, sortingOverride.ParentAlpha);
    }

    private static int Compare(Canvas a, Canvas b) =>
        a.SortKey != b.SortKey ? a.SortKey.CompareTo(b.SortKey) : a.SequenceNumber.CompareTo(b.SequenceNumber);

    private void Sort()
    {
        canvases.Sort(Compare);
        Overrides.Sort(static (a, b) => a.SortOrder.CompareTo(b.SortOrder));
    }
}
