/*
 * Ties one promoted game to its picture, its visibility events and its tracking. Show starts an
 * IconDisplay, whose callback OnIconDisplayed sets IsVisible, reports the impression and raises
 * Shown or ShowFailed. Clicks go to CrossPromoService. Destroy must be called when the icon is no
 * longer needed, because the controller withholds the game until then.
 */
using System.Threading.Tasks;
using Driftrow.Engine.Graphics;

namespace Norvella.CrossPromo;

/// <summary>A still or animated picture of a promoted game, which opens the game when tapped.</summary>
public sealed class InteractiveIcon : IAd
{
    private readonly string id;
    private readonly string asset;
    private readonly InteractiveIconsController controller;
    private DisplayedAdInfo adInfo;
    private bool impressionTracked;

    internal InteractiveIcon(string id, string asset, DisplayedAdInfo adInfo, InteractiveIconsController controller)
    {
        this.id = id;
        this.asset = asset;
        this.adInfo = adInfo;
        this.controller = controller;
    }

    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    public IAdInfo DisplayedAdInfo => adInfo;

    public bool IsVisible { get; private set; }

    public bool IsUnloaded { get; private set; }

    /// <summary>The current picture; it changes while a GIF plays.</summary>
    public Texture? Tex => iconDisplay is { IsReady: true } ? iconDisplay.Tex : null;

    public bool IsReady => Tex != null;

    internal IconDisplay? iconDisplay { get; private set; }

    /// <summary>
    /// Each call loads the file afresh. The previous display is disposed first, so its routines
    /// stop and its animation does not run on beside the new one.
    /// </summary>
    public void Show()
    {
        iconDisplay?.Dispose();
        iconDisplay = new IconDisplay(Core.GetService<IFrameHostService>()!, id, asset, OnIconDisplayed);
    }

    public void Click() => _ = ClickAsync();

    public void Hide()
    {
        if (!IsVisible)
            return;
        IsVisible = false;
        Hidden?.Invoke();
    }

    /// <summary>
    /// Removes the icon from the controller, which makes its game eligible for a new icon. Hidden
    /// is not raised here, unlike in Hide.
    /// </summary>
    public void Destroy()
    {
        IsVisible = false;
        IsUnloaded = true;
        controller.OnAdUnloaded(id);
        iconDisplay?.Dispose();
    }

    /// <summary>
    /// Counts once per icon, however often it is shown: a second Show loads the picture again but
    /// reports nothing.
    /// </summary>
    public void Impress()
    {
        if (impressionTracked)
            return;
        impressionTracked = true;
        // The controller advanced the queue when it created the icon.
        CrossPromoService.Current?.ExecuteImpression(AdUnit.InteractiveIcon, adInfo, doAdvanceQueue: false);
    }

    public void AddTrackingParam(string key, string value) => adInfo.TrackingEvents?.AddParameter(key, value);

    /// <summary>
    /// IsVisible is set before the events, so that their handlers read the new state.
    /// </summary>
    internal void OnIconDisplayed(bool success)
    {
        IsVisible = success;
        if (success)
            Impress();
        (success ? Shown : ShowFailed)?.Invoke();
    }

    /// <summary>
    /// Click discards this task, so exceptions are caught and logged here or they would go
    /// unnoticed. That includes the one thrown when there is no current service, and any thrown by
    /// a Clicked handler.
    /// </summary>
    private async Task ClickAsync()
    {
        try
        {
            Log.Info($"CP Interactive icon {id} has been clicked.");
            adInfo.AlreadyClicked = await CrossPromoService.Current!.ExecuteClickAsync(AdUnit.InteractiveIcon, adInfo);
            Clicked?.Invoke();
        }
        catch (Exception error)
        {
            Log.Warning($"[CP] Exception during click: {error}.");
        }
    }
}
