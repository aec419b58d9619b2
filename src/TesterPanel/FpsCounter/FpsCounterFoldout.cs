/*
 * Fills a page with the controls of the frame-time graph, which FpsCounterService owns. The
 * buttons switch its visibility and add markers, while the sliders store their values and pass
 * them on to the graph's displayer. Building a slider raises no event, so AddPositioning applies
 * the stored edges itself.
 */
namespace Norvella.TesterGUI;

/// <summary>The page that shows and positions the frame-time graph, and adds markers to it.</summary>
public sealed class FpsCounterFoldout : ITesterGUIFoldout
{
    private const float MinOpacity = 0.2f;

    /// <summary>
    /// Both arrays hold X start, X end, Y start and Y end, in the order of the sliders in
    /// AddPositioning, because MoveTo pairs them by index.
    /// </summary>
    private static readonly float[] topEdges = [0.025f, 0.98f, 0.01f, 0.12f];
    private static readonly float[] bottomEdges = [0.02f, 0.98f, 0.86f, 0.95f];

    public string Name => "FPS Counter";

    public void FillContent(IElementFactory factory)
    {
        var counter = Core.GetService<FpsCounterService>() ?? throw new InvalidOperationException("The frame-rate counter is not running.");
        AddShowAndHide(factory, counter);
        var opacity = factory.GetSlider("Opacity", "fpsOpacity", 0.8f, value => counter.displayer.Opacity = value);
        // GetSlider starts its range at 0, so the lower end is raised here to keep the graph from
        // being made fully transparent. The upper end and the value are kept, and no callback
        // runs.
        opacity.SetRangeSilently(MinOpacity, opacity.High, opacity.Value);
        factory.Add(opacity);
        AddPositioning(factory.AddSubFactory("Positioning"), counter.displayer);
        factory.Add(FrameRateSlider.Create(factory));
        factory.AddButton("Place marker", () => counter.PlaceFPSMarker(Name));
    }

    private static void AddShowAndHide(IElementFactory factory, FpsCounterService counter)
    {
        // Both variables are captured by the click handlers and need a value before the first
        // lambda. The handlers run only on a click, when both buttons exist.
        Button show = null!,
            hide = null!;
        show = factory.AddButton("Show Fps Counter", () => SetVisible(true));
        hide = factory.AddButton("Hide Fps Counter", () => SetVisible(false));
        // Needs both buttons, so it comes after their creation. It leaves just one of them
        // clickable, depending on whether the graph is visible.
        UpdateButtons();

        void SetVisible(bool visible)
        {
            counter.SetVisbile(visible);
            UpdateButtons();
        }

        void UpdateButtons()
        {
            show.Interactable = !counter.IsVisible;
            hide.Interactable = counter.IsVisible;
        }
    }

    private static void AddPositioning(IElementFactory section, FpsGraphDisplayer graph)
    {
        Slider[] edges =
        [
            AddEdge("X Start", FpsCounterService.XStartKey, topEdges[0], value => graph.XStart = value),
            AddEdge("X End", FpsCounterService.XEndKey, topEdges[1], value => graph.XEnd = value),
            AddEdge("Y Start", FpsCounterService.YStartKey, topEdges[2], value => graph.YStart = value),
            AddEdge("Y End", FpsCounterService.YEndKey, topEdges[3], value => graph.YEnd = value),
        ];
        section.AddButton("Position on top", () => MoveTo(topEdges));
        section.AddButton("Position on Bottom", () => MoveTo(bottomEdges));

        Slider AddEdge(string caption, string key, float defaultValue, Action<float> move)
        {
            var slider = section.GetSlider(caption, key, defaultValue, move);
            section.Add(slider);
            // Moves the graph to the stored edge right away, since the slider reports only later
            // changes.
            move(slider.Value);
            return slider;
        }

        void MoveTo(float[] values)
        {
            for (var i = 0; i < edges.Length; i++)
            {
                // Raise the event even if the value is unchanged: the graph may still be at its own default position.
                edges[i].SetSilently(values[i]);
                // Runs the listener that stores the value as well as the one that moves the graph,
                // so a preset is remembered like a dragged slider.
                edges[i].Changed.Invoke(values[i]);
            }
        }
    }
}
