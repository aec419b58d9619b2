/*
 * Passes the engine's callbacks straight on to the matching methods of Service, which
 * FrameHostService.Initialize sets when it adds the component; while Service is null, the
 * callbacks do nothing.
 */
using Driftrow.Engine;

namespace Norvella;

/// <summary>Forwards the engine's frame and application callbacks to the frame host service.</summary>
internal sealed class FrameHostComponent : Component
{
    public FrameHostService? Service { get; set; }

    protected override void OnFrame() => Service?.RunFrame();

    protected override void OnLateFrame() => Service?.RunLateFrame();

    protected override void OnAppPause(bool paused) => Service?.RaisePause(paused);

    protected override void OnAppFocus(bool focused) => Service?.RaiseFocus(focused);

    protected override void OnAppQuit() => Service?.RaiseQuit();

    protected override void OnDisabled() => Service?.RaiseDisable();
}
