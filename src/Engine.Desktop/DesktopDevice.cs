using Raylib_cs;

namespace Driftrow.Engine.Desktop;

/// <summary>
/// A computer with a window: it has a clipboard and opens links. It can't pulse, nor wake a closed app for a
/// notification; those are only written down, for testers.
/// </summary>
public sealed class DesktopDevice : RecordingDevice
{
    public override string ClipboardText
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public override void Open(Uri address) => SystemOpener.Open(address);
}
