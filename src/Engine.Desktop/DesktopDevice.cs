using System.Threading.Tasks;
using Raylib_cs;

namespace Driftrow.Engine.Desktop;

/// <summary>
/// The desktop device: supports the clipboard and opening links. Vibrations and notifications are not supported; they are only recorded,
/// for testers.
/// </summary>
public sealed class DesktopDevice : RecordingDevice
{
    public override string ClipboardText
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public override Task Open(Uri address) => SystemOpener.Open(address);
}
