namespace Driftrow.Engine;

public sealed partial class Host
{
    private bool hadFocus = true;

    /// <inheritdoc cref="App.FocusRegained"/>
    public event Action? FocusRegained;

    private void WatchFocus()
    {
        var wasAway = !hadFocus;
        hadFocus = Platform.Window.HasFocus;
        if (wasAway && hadFocus)
            Guard.Raise(FocusRegained);
    }
}
