/*
 * Gives callers an ad object for the More Games page while the state of the page stays in the
 * controller. Show checks the destroyed flag and awaits the active controller's ShowMoreGames. The
 * controller later calls the Invoke methods, which raise this ad's events.
 */
using System.Threading.Tasks;

namespace Norvella.CrossPromo;

/// <summary>The More Games page as an ad. <see cref="MoreGamesController"/> does the work and raises the events.</summary>
public sealed class MoreGames : IAd
{
    internal readonly string uid = Guid.NewGuid().ToString();
    internal bool isDestroyed;

    internal MoreGames() { }

    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    public IAdInfo DisplayedAdInfo
    {
        get
        {
            Log.Warning("More Games do not support DisplayedAdInfo.");
            return default(DisplayedAdInfo);
        }
    }

    /// <summary>
    /// Asks the controller, so the answer is the same for each instance, and false without a
    /// controller.
    /// </summary>
    public bool IsDownloaded => MoreGamesController.Active?.IsDownloaded == true;

    /// <summary>
    /// The task is discarded, so an exception from the controller reaches the caller as ShowFailed.
    /// </summary>
    public void Show() => _ = ShowAsync();

    public void Click() => InvokeClick();

    public void Hide() { }

    /// <summary>
    /// Only sets the flag: ShowAsync then refuses this ad, and GetAdForPlacement creates a new one.
    /// </summary>
    public void Destroy() => isDestroyed = true;

    public void Impress() { }

    public void AddTrackingParam(string key, string value) => Log.Warning("More Games do not support additional parameters.");

    public void InvokeShown() => Raise(Shown, "shown");

    public void InvokeHidden() => Raise(Hidden, "hidden");

    public void InvokeShowFailed() => Raise(ShowFailed, "show failed");

    public void InvokeClick() => Clicked?.Invoke();

    private void Raise(Action? listeners, string name)
    {
        Log.Info($"MoreGames invoking {name} {uid}");
        listeners?.Invoke();
    }

    private async Task ShowAsync()
    {
        if (isDestroyed)
        {
            Log.Warning("More Games ad is already destroyed, cannot reuse");
            return;
        }

        try
        {
            // A missing controller throws here to end in the same catch as other exceptions. A
            // failed download does not throw; the controller reports it through InvokeShowFailed.
            await (MoreGamesController.Active ?? throw new InvalidOperationException("The controller is not initialized.")).ShowMoreGames();
        }
        catch (Exception error)
        {
            Log.Warning($"MoreGames Exception during show: {error}");
            ShowFailed?.Invoke();
        }
    }
}
