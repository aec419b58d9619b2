using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Advertisements.Configuration;

namespace Norvella.Advertisements;

/// <summary>
/// The loading part of an ad unit controller: holds the unit's providers and selector, and prepares one provider at a time. Main thread
/// only.
/// </summary>
public abstract partial class AdUnitControllerBase<T>
    where T : class, IAdResult
{
    private protected const string Advertisements = "Advertisements";

    protected bool prepareOnFinished;
    protected bool retryPrepareOnFailed;
    protected string? currentPlacement;

    /// <summary>Callbacks for the end of the current show; each is called once.</summary>
    protected Action<T>? finishedCallback;

    /// <summary>Callbacks for the outcome of the next preparation; each is called once.</summary>
    protected Action<bool>? prepareResultCallback;
    protected Task? prepareTask;

    /// <summary>Cancels the running preparation, for example when a newer one starts; null while there is none.</summary>
    protected CancellationTokenSource? cancelTokenSource;
    protected bool isCurrentlyShowing;

    /// <summary>A show was requested, but its ad is not on the screen yet.</summary>
    protected bool isShowPending;
    protected ISelector<T>? currentSelector;

    private List<IAdUnitProvider<T>> providers = [];
    private IAdUnitProvider<T>? currentProvider;

    public virtual IReadOnlyList<IAdUnitProvider<T>> Providers => providers;

    public virtual Action<bool>? AvailabilityChanged { get; set; }

    public virtual Action<AdState>? StateChanged { get; set; }

    public virtual AdState State => currentProvider?.State ?? AdState.Default;

    public virtual IAdUnitProvider<T>? CurrentProvider
    {
        get => currentProvider;
        protected set
        {
            if (value != currentProvider && ConfigNode.debugProviderStateChanges)
            {
                if (value == null)
                    Log.Info($"[{Name}] Changing current provider to null");
                else
                    Log.InfoFormat("[{0}] Changing current provider to {1} isReady={2}", Name, value.GetType().Name, value.IsReady);
            }

            currentProvider = value;
        }
    }

    protected static AdvertisementsConfigNode ConfigNode => AdvertisementsExtensions.ConfigNode;

    /// <summary>The class name, for log messages.</summary>
    protected string Name => GetType().Name;

    /// <summary>Whether an ad is showing or about to show. The provider must not change meanwhile.</summary>
    protected bool IsBusy => isCurrentlyShowing || isShowPending || State is AdState.WillShow or AdState.Showing;

    public virtual void Initialize()
    {
        // First, because it throws if the unit's settings are unusable. A unit that fails must not leave started providers behind.
        var selector = Core.GetService<AdvertisementsService>()?.GetSelector<T>();
        Initialize(GetProviders(), selector);
    }

    public virtual void Initialize(List<IAdUnitProvider<T>> suppliedProviders, ISelector<T>? selector)
    {
        providers = suppliedProviders;
        currentSelector = selector;
        if (selector == null)
            Log.ErrorFormat("[{0}:{1}:{2}] Selector returned from service was null.", Advertisements, Name, nameof(Initialize));
    }

    public virtual void Deinitialize()
    {
        foreach (var provider in providers)
            Guard.Run(provider.Deinitialize, provider);
        providers = [];
        cancelTokenSource?.Cancel();
        cancelTokenSource = null;
        prepareOnFinished = false;
        // A player who has already earned the reward keeps it.
        var shown = isCurrentlyShowing ? CurrentProvider?.CurrentResult : null;
        // Reset first, because a callback may request another show. A stopped provider may still have an ad, but would not report its end.
        isShowPending = false;
        isCurrentlyShowing = false;
        CurrentProvider = null;
        // A cancelled preparation reports no outcome, and a stopped provider does not report the end of its show.
        if (prepareResultCallback != null)
            SendPrepareCallback(false);
        if (finishedCallback != null)
            SendResultCallback(shown ?? GetFailedResult("The ad service has stopped."));
    }

    /// <summary>Creates an empty result of the unit's result type for the current placement.</summary>
    protected abstract T GetDefaultResult();

    protected abstract void StateChangedHandler(AdState newState);

    protected abstract void HandleFinish(T? result);

    protected abstract void HandleShowFailed(string reason);

    protected T GetFailedResult(string reason)
    {
        var result = GetDefaultResult();
        result.WasSuccess = false;
        result.ErrorDescription = reason;
        return result;
    }

    protected void SendPrepareCallback(bool result)
    {
        // Cleared first, because a callback may request another preparation.
        var callback = prepareResultCallback;
        prepareResultCallback = null;
        Guard.Raise(callback, result);
        Guard.Raise(AvailabilityChanged, result);
    }

    protected void SendResultCallback(T result)
    {
        var callback = finishedCallback;
        finishedCallback = null;
        callback.CallEach(result, LogFinishError);
    }

    protected void LogFinishError(Exception error) =>
        Log.ErrorFormat("[{0}:{1}] Exception while invoking finish callbacks: {2}", Advertisements, Name, error);

    /// <summary>Subscribes to a provider's state changes, without subscribing twice.</summary>
    protected void SubscribeTo(IAdUnitProvider<T> provider)
    {
        UnsubscribeFrom(provider);
        provider.StateChanged += StateChangedHandler;
    }

    protected void UnsubscribeFrom(IAdUnitProvider<T> provider) => provider.StateChanged -= StateChangedHandler;
}
