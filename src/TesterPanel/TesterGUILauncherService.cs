/*
 * Watches the pointer for a corner gesture that opens the tester panel. Once the core has started,
 * Install fetches the remote configuration and, if the settings allow it, hooks OnUpdate to the
 * frame loop. Each update renews the corner zones after a size change and then passes the mouse or
 * finger position to TrackTouch, which steps through the sequence. A new press or touch resets the
 * progress, so the corners must be visited without letting go.
 */
using System.Numerics;
using System.Threading.Tasks;
using Driftrow.Engine.Input;

namespace Norvella.TesterGUI;

/// <summary>Opens the panel when one drag visits the screen's corners in the configured order.</summary>
[RequiredServices(typeof(IFrameHostService))]
public sealed class TesterGUILauncherService : CoreService
{
    private const int MinSequenceLength = 3;

    private readonly bool isMobile = AppInfo.Platform is "Android" or "iOS";
    private ScreenCorner lastCorner = ScreenCorner.None;

    /// <summary>The window size that the corners were computed for; the desktop equivalent of a phone's orientation.</summary>
    private Vector2? orientation;

    private LauncherConfiguration configuration = new();
    private CornerZones corners;
    private int currentSequenceIndex;
    private ScreenCorner nextCorner;
    private bool isRunning;

    private static Vector2 ScreenSize => Host.Current.Platform.Window.Size;

    public void ShowTesterGUI() => Core.GetService<ITesterGUIService>()?.Show();

    public void HideTesterGUI() => Core.GetService<ITesterGUIService>()?.Hide();

    /// <param name="point">Pixels from the bottom left.</param>
    public ScreenCorner GetCorner(Vector2 point) => corners.GetCorner(point);

    public void ResetTracking()
    {
        currentSequenceIndex = 0;
        // A null or empty sequence has no first corner; TrackTouch returns early for both.
        nextCorner = configuration.sequence is [var first, ..] ? first : ScreenCorner.None;
        lastCorner = ScreenCorner.None;
    }

    /// <summary>Advances the gesture. Only entering another corner counts; crossing the middle of the screen keeps the progress.</summary>
    public void TrackTouch(Vector2 point)
    {
        var corner = GetCorner(point);
        // Staying in a corner for several frames counts once. Without the lastCorner test, the
        // second frame in the first corner would be compared with the second corner and reset the
        // gesture.
        if (configuration.sequence is not { } sequence || currentSequenceIndex >= sequence.Count || corner == lastCorner)
            return;
        lastCorner = corner;
        if (corner != nextCorner)
        {
            // The reset also clears lastCorner, so the next call sees this corner as newly
            // entered. For the sequence A, B, C, going A, middle, A resets, and the following call
            // in A counts as step one again.
            if (corner != ScreenCorner.None)
                ResetTracking();
        }
        else if (++currentSequenceIndex < sequence.Count)
        {
            nextCorner = sequence[currentSequenceIndex];
        }
        else
        {
            ShowTesterGUI();
            ResetTracking();
        }
    }

    /// <summary>Computes the corners a frame later, when the screen has its new size.</summary>
    public async Task RecalculateScreen()
    {
        try
        {
            await Task.Yield();
            // The size is read again after the wait, so that it matches the zones even if the
            // window changed once more.
            orientation = ScreenSize;
            CalculateScreenCorners();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[TesterGUI] Failed to calculate screen corners: {0}", error);
        }
    }

    public void CalculateScreenCorners() => corners = new CornerZones(ScreenSize, configuration.cornerSize);

    protected override void Initialize()
    {
        isRunning = true;
        // The service can start before or after the core is ready; both ways lead to
        // OnCoreStarted.
        if (Core.IsInitialized)
            OnCoreStarted();
        else
            Core.InitializationSucceeded += OnCoreStarted;
    }

    protected override void Deinitialize()
    {
        isRunning = false;
        Core.InitializationSucceeded -= OnCoreStarted;
        if (Core.FrameHost is { } frames)
            frames.FrameUpdate -= OnUpdate;
    }

    private void OnCoreStarted()
    {
        Core.InitializationSucceeded -= OnCoreStarted;
        _ = Install();
    }

    private async Task Install()
    {
        try
        {
            var node = TesterGUIConfigNode.Current;
            // The service may have been stopped during the await. Going on would hook OnUpdate
            // after Deinitialize had already unhooked it.
            if (await node.UpdateRemoteConfigAsync() == RemoteFlagState.Disabled || !isRunning)
                return;
            configuration = node.LauncherConfiguration;
            // The pattern rejects a null sequence too; two corners are too few, three are enough.
            if (configuration.sequence is not { Count: >= MinSequenceLength })
            {
                Log.InfoFormat("[{0}] Not starting, sequence too short", nameof(TesterGUILauncherService));
                return;
            }

            if (!node.GeneralConfiguration.disableTesterGUI)
                Core.FrameHost!.FrameUpdate += OnUpdate;
            ResetTracking();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[TesterGUI] Failed to initialize launcher service: {0}", error);
        }
    }

    private void OnUpdate()
    {
        // orientation starts as null, so the first update always computes the corners.
        if (orientation != ScreenSize)
        {
            // Set before the delayed work starts, so that the next frame does not launch a second
            // recalculation for the same size.
            orientation = ScreenSize;
            _ = RecalculateScreen();
        }

        if (isMobile)
            TrackFinger();
        else if (Pointer.WentDown)
            ResetTracking();
        else if (Pointer.IsHeld)
            TrackTouch(Pointer.Position);
    }

    private void TrackFinger()
    {
        if (Touches.Count == 0)
            return;
        // Further fingers are ignored. A corner where the touch begins counts from its first move,
        // as the Began phase just resets.
        var touch = Touches.At(0);
        if (touch.Phase == TouchPhase.Began)
            ResetTracking();
        else if (touch.Phase == TouchPhase.Moved)
            TrackTouch(touch.Position);
    }
}
