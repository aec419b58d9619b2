namespace Driftrow.Engine;

public static class Clipboard
{
    public static string Text
    {
        get => Host.Current.Borders.Device.ClipboardText;
        set => Host.Current.Borders.Device.ClipboardText = value;
    }
}
