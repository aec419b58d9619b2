namespace Driftrow.Engine;

public sealed partial class Host
{
    private bool hadFocus = true;

    /// <inheritdoc cref="App.FocusRegained"/>
    public event Action? FocusRegained;

    private void UpdateFocus()
    {
        var wasUnfocused = !hadFocus;
        hadFocus = Platform.Window.HasFocus;
        if (wasUnfocused && hadFocus)
            Guard.Raise(FocusRegained);
    }
}
