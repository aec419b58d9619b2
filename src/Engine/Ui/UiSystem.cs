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
    private int numbers;

    /// <summary>The highest modal canvas at the end of the last step, so that one key never closes two of them.</summary>
    private Canvas? topModal;

    /// <summary>Whether the UI was ever drawn. Headless runs never draw it, and skip painting.</summary>
    private bool isWatched;

    public UiSystem() => Pointer = new PointerRouter(this);

    internal PointerRouter Pointer { get; }

    internal WorldViews Views { get; } = new();

    internal UiTasks Tasks { get; } = new();

    internal Dictionary<string, Action<UiElement>> Rules { get; } = [];

    internal Edges SafeArea { get; set; }

    internal TextField? Focused { get; private set; }

    /// <summary>The canvases that are shown, the lowest first.</summary>
    internal List<Canvas> Canvases => canvases;

    /// <summary>The enabled sorting overrides, the lowest first.</summary>
    internal List<SortingOverride> Overrides { get; } = [];

    /// <summary>Called for every button click before the button's own listeners, for example to play a sound.</summary>
    public Action<Button>? ButtonClicked { get; set; }

    /// <summary>Whether a modal canvas was shown at the end of the last step.</summary>
    public bool HasModal => topModal != null;

    /// <summary>Returns the UI's draw list, interpolated between the last two steps.</summary>
    public UiDrawList Draw(float blend)
    {
        if (!isWatched)
            Paint();
        isWatched = true;
        list.Compose(painter, blend);
        return list;
    }

    /// <summary>Whether the game's canvases and objects currently receive pointer events.</summary>
    internal bool GameReceivesInput { get; private set; } = true;

    void IHostService.OnInput()
    {
        GameReceivesInput = EventSystem.LetsThrough;
        Views.Renew();
        Pointer.Update();
    }

    void IHostService.OnLate()
    {
        Tasks.Update();
        Views.Renew();
        Sort();
        topModal = canvases.FindLast(static canvas => canvas.IsModal && canvas.IsActiveAndEnabled);
        Host.Current.Input.IsCaptured = topModal != null;
        canvases.ForEach(static canvas => canvas.EnsureLayout());
        if (isWatched)
            Paint();
    }

    private void Paint()
    {
        painter.BeginStep();
        var next = 0;
        foreach (var canvas in canvases)
        {
            while (next < Overrides.Count && Overrides[next].SortOrder < canvas.Rank)
                Paint(Overrides[next++]);
            if (canvas.View() is { } view)
                painter.Show(canvas, view);
        }

        while (next < Overrides.Count)
            Paint(Overrides[next++]);
    }

    private void Paint(SortingOverride lifted)
    {
        if (lifted.Element?.Canvas?.View() is { } view)
            painter.Show(lifted.Element, view, lifted.ParentAlpha);
    }

    internal bool IsAboveModals(Canvas canvas) => topModal == null || Compare(canvas, topModal) >= 0;

    internal int NextNumber() => numbers++;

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
        var down = new Vector2(point.X, Host.Current.Platform.Window.Size.Y - point.Y);
        var canvas = canvases.Count - 1;
        var lifted = GameReceivesInput ? Overrides.Count - 1 : -1;
        while (canvas >= 0 && !(onlyTopmost && hits.Count > 0))
        {
            if (lifted >= 0 && Overrides[lifted].SortOrder >= canvases[canvas].Rank)
            {
                HitTest.Collect(Overrides[lifted--], down, hits, onlyTopmost);
                continue;
            }

            if (GameReceivesInput || canvases[canvas].IsDocument)
                HitTest.Collect(canvases[canvas], down, hits, onlyTopmost);
            canvas--;
        }
    }

    private static int Compare(Canvas a, Canvas b) => a.Rank != b.Rank ? a.Rank.CompareTo(b.Rank) : a.Number.CompareTo(b.Number);

    private void Sort()
    {
        canvases.Sort(Compare);
        Overrides.Sort(static (a, b) => a.SortOrder.CompareTo(b.SortOrder));
    }
}
