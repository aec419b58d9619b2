/*
 * Connects the frame-time source, the sample buffer and the graph. While measuring, each drawn
 * frame adds a sample and each frame update may redraw the texture; while visible, the GUI event
 * also places the graph on the screen. The two states are separate: showing starts measuring, but
 * hiding does not stop it. Initialize must run first, as it creates the buffer and the displayer
 * that the other methods use.
 */
namespace Norvella.TesterGUI;

/// <summary>Samples how long each drawn frame took, and shows the samples as a graph over the game.</summary>
[RequiredServices(typeof(IFrameHostService))]
public sealed class FpsCounterService : CoreService
{
    public const string XStartKey = "fpsXStart";
    public const string XEndKey = "fpsXEnd";
    public const string YStartKey = "fpsYStart";
    public const string YEndKey = "fpsYEnd";

    /// <summary>
    /// Guards the two subscriptions below; subscribing twice would record each frame twice.
    /// </summary>
    private bool isMeasuring;

    public FpsGraphDisplayer displayer { get; private set; } = null!;

    public FrameTimeBuffer samples { get; private set; } = null!;

    public FPSCounterSettings settings { get; private set; } = new();

    public bool IsVisible { get; private set; }

    public Texture texture => displayer.texture;

    public void Show() => SetVisbile(true);

    public void Hide() => SetVisbile(false);

    /// <summary>Shows the graph at its stored position, or hides it. Sampling continues while it is hidden.</summary>
    public void SetVisbile(bool visible)
    {
        if (visible == IsVisible)
            return;
        IsVisible = visible;
        if (!visible)
        {
            // Unsubscribed before the removal, because a later OnGUI call would build the canvas
            // again.
            TesterGUIDocumentHandler.Instance.onGUIEvent -= displayer.OnGUI;
            displayer.RemoveFromScreen();
            return;
        }

        // Read again on each show, so edges stored in the meantime take effect. The fallbacks
        // place the graph near the bottom of the screen.
        displayer.XStart = new FloatParam(XStartKey, 0.02f).Value;
        displayer.XEnd = new FloatParam(XEndKey, 0.98f).Value;
        displayer.YStart = new FloatParam(YStartKey, 0.86f).Value;
        displayer.YEnd = new FloatParam(YEndKey, 0.95f).Value;
        TesterGUIDocumentHandler.Instance.onGUIEvent += displayer.OnGUI;
        StartMeasurements();
    }

    public void StartMeasurements()
    {
        if (isMeasuring)
            return;
        isMeasuring = true;
        // The handler is bound to the current buffer, so samples must not be replaced while
        // measuring, or StopMeasurements could not remove it.
        FrameRate.FrameDrawn += samples.Add;
        Core.FrameHost?.FrameUpdate += Redraw;
    }

    public void StopMeasurements()
    {
        if (!isMeasuring)
            return;
        isMeasuring = false;
        FrameRate.FrameDrawn -= samples.Add;
        Core.FrameHost?.FrameUpdate -= Redraw;
    }

    /// <param name="description">Not used.</param>
    public void PlaceFPSMarker(string description) => samples.Add(FpsGraphDisplayer.specialMarkerValue);

    public void Reset() => samples.Clear();

    protected override void Initialize()
    {
        settings = TesterGUIConfigNode.Current.FPSCounterSettings;
        // The buffer comes first, since the displayer takes its texture width from the buffer's
        // length.
        samples = new FrameTimeBuffer(settings.sampleCount);
        displayer = new FpsGraphDisplayer(settings, samples);
        if (settings.captureInTheBackground)
            StartMeasurements();
        else
            Core.GetService<ITesterGUIService>()?.OnVisibilityChanged += OnPanelVisibilityChanged;
    }

    protected override void Deinitialize()
    {
        // Hiding needs the displayer and removes its GUI handler. The last line has no effect if
        // the handler was never attached.
        Hide();
        StopMeasurements();
        Core.GetService<ITesterGUIService>()?.OnVisibilityChanged -= OnPanelVisibilityChanged;
    }

    private void OnPanelVisibilityChanged(bool isShown)
    {
        // Only starts sampling; closing the panel does not end it. Later calls do nothing, thanks
        // to isMeasuring.
        if (isShown)
            StartMeasurements();
    }

    private void Redraw()
    {
        // Samples are still collected while hidden, and only the drawing is skipped.
        if (IsVisible)
            displayer.RedrawTexture();
    }
}
