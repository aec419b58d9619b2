/*
 * Passes clipboard text to and from the current host's device; a plain RecordingDevice just keeps
 * it in memory.
 */
namespace Driftrow.Engine;

public static class Clipboard
{
    public static string Text
    {
        get => Host.Current.Platform.Device.ClipboardText;
        set => Host.Current.Platform.Device.ClipboardText = value;
    }
}
