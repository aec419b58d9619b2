/*
 * Compares the window's focus with the previous check, so FocusRegained fires only on the change.
 */
namespace Driftrow.Engine;

public sealed partial class Host
{
    /// <summary>
    /// Starts true, so gaining focus at startup raises nothing.
    /// </summary>
    private bool hasFocus = true;

    /// <inheritdoc cref="App.FocusRegained"/>
    public event Action? FocusRegained;

    private void UpdateFocus()
    {
        var wasUnfocused = !hasFocus;
        hasFocus = Platform.Window.HasFocus;
        if (wasUnfocused && hasFocus)
            Guard.Raise(FocusRegained);
    }
}
