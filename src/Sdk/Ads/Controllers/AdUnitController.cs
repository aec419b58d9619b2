using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Advertisements.Events;

namespace Norvella.Advertisements;

/// <summary>
/// Shows the ads of one unit and keeps the next one ready. The end of a show is reported once: first to the selector, then to the listeners
/// of <see cref="Finished"/>, then to the caller's result callback.
/// </summary>
public abstract partial class AdUnitController<T> : AdUnitControllerBase<T>, IAdUnitController<T>
    where T : class, IAdResult
{
    public const string DefaultPlacement = "default";

    /// <summary>Actions deferred until the current show ends.</summary>
    private Action? executeOnFinished;
    private int showIgnoredCount;

    public virtual event Action? Ready;

    public virtual event Action? PrepareFailed;

    public virtual event Action? WillShow;

    public virtual event Action? Showing;

    public virtual event Action? ShowFailed;

    public virtual event Action? Clicked;

    public virtual event Action<T>? Finished;

    public bool IsShowing => isCurrentlyShowing;

    /// <summary>Called when a preparation starts while nothing is shown.</summary>
    public Action? Preparing { get; set; }

    public virtual bool IsReady
    {
        get
        {
            if (CurrentProvider is { } provider)
                return provider.IsReady;
            Log.InfoFormat(
                "[{0}] isReady returning false, as there is no provider (Selector not called? Or Prepare() not "
                    + "called with auto prepare off, or no providers)",
                Name
            );
            return false;
        }
    }

    public void Prepare() => Prepare(DefaultPlacement);

    public void Prepare(Action<bool>? prepareCallback) => Prepare(prepareCallback, DefaultPlacement);

    public void Prepare(Action<bool>? prepareCallback, string? placement)
    {
        prepareResultCallback += prepareCallback;
        if (CurrentProvider is { IsReady: true })
            SendPrepareCallback(true);
        else
            Prepare(placement);
    }

    public virtual void Prepare(string? placement) => _ = PrepareAsync(placement);

    protected void InvokeFinished(T result) => Finished.CallEach(result, LogFinishError);

    protected void RaiseFullscreenAdShown() => Core.GetService<AdvertisementsService>()?.RaiseEvent<FullscreenAdShownEvent>();

    protected void RaiseFullscreenAdHidden(IAdResult result) =>
        Core.GetService<AdvertisementsService>()?.RaiseEvent<FullscreenAdHiddenEvent>();

    private async Task PrepareAsync(string? placement)
    {
        if (IsBusy)
        {
            Log.InfoFormat("[{0}:{1}:Prepare] Prepare was called while showing or pending, is not allowed", Advertisements, Name);
            return;
        }

        currentPlacement = placement;
        if (prepareTask is { IsCompleted: false })
        {
            Log.InfoFormat("[{0}:{1}:Prepare] Prepare() was already running, doing nothing", Advertisements, Name);
            return;
        }

        try
        {
            prepareTask = PrepareInternal(placement, immediate: false);
            await prepareTask;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}:{1}]: Exception while preparing:{2}. Stack:{3}", Advertisements, Name, error.Message, error.StackTrace);
        }
    }

    private void NotifyReady()
    {
        SendPrepareCallback(true);
        Guard.Raise(Ready);
    }
}
