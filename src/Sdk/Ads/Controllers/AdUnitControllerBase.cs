using System.Runtime.CompilerServices;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Advertisements.Configuration;
using Norvella.Utility;

namespace Norvella.Advertisements;

/// <summary>
/// The loading part of an ad unit controller: holds the unit's providers and selector, and prepares one provider at a time. Main thread
/// only.
/// </summary>
public abstract class AdUnitControllerBase<T>
    where T : class, IAdResult
{
    private protected const string Advertisements = "Advertisements";
    private const string InitialPlacement = "initialPlacement";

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

    /// <summary>Selects a provider and prepares it.</summary>
    /// <param name="placement">The placement of the ad.</param>
    /// <param name="immediate">True when called from a show, which then reports the outcome itself.</param>
    protected async Task PrepareInternal(string? placement, bool immediate)
    {
        if (isCurrentlyShowing || State is AdState.WillShow or AdState.Showing || (!immediate && isShowPending))
        {
            LogStep(
                "PrepareInternal called while ad is showing or pending, "
                    + $"skipping provider switch (provider={CurrentProvider?.GetType().Name ?? "null"})."
            );
            return;
        }

        if (Providers.Count == 0)
        {
            LogStep("No providers were found.");
            StateChangedHandler(AdState.PrepareFailed);
            return;
        }

        var elapsed = new TimeTracker();
        currentPlacement = placement;
        cancelTokenSource?.Cancel();
        cancelTokenSource = new CancellationTokenSource();
        var token = cancelTokenSource.Token;
        if (CurrentProvider is { } previous)
        {
            LogStep($"Detaching StateChanged from provider {Describe(previous)}");
            UnsubscribeFrom(previous);
        }

        if (!immediate && State is AdState.PreInitialization or AdState.Finished or AdState.Default)
            StateChangedHandler(AdState.Preparing);
        var chosen = await SelectProviderWithReadiness(placement, immediate, token);
        // A newer preparation replaced this one and will report the outcome.
        if (token.IsCancellationRequested)
            return;
        cancelTokenSource = null;
        CurrentProvider = chosen;
        if (chosen == null)
        {
            LogStep($"Selector {currentSelector?.GetType().Name} returned null after {elapsed}.");
            StateChangedHandler(AdState.PrepareFailed);
        }
        else if (!immediate)
            ReportOutcome(chosen, elapsed);
    }

    /// <returns>Whether the provider was ready or became ready before the timeout.</returns>
    protected static Task<bool> EnsureProviderReady(IAdUnitProvider<T>? provider, string? placement, CancellationToken token) =>
        provider.PrepareOrTimeout(placement, token);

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

    /// <summary>Creates the unit's providers. They are found by reflection, so modules need not register theirs.</summary>
    private List<IAdUnitProvider<T>> GetProviders()
    {
        var config = ConfigNode.GetConfigForAdUnit<T>();
        prepareOnFinished = config.AutoPrepareOnFinished;
        retryPrepareOnFailed = config.AutoPrepareOnPrepareFailed;
        var found = ReflectionUtility
            .GetInheritingTypes(typeof(IAdUnitProvider<T>))
            .Where(type => ConfigNode.useDummyProvidersOnDevice || !typeof(IDummyProvider).IsAssignableFrom(type))
            // Cross-promotion comes last: selectors take the first that is ready.
            .OrderBy(typeof(ICrossPromoProvider).IsAssignableFrom)
            .Select(Create)
            .OfType<IAdUnitProvider<T>>()
            .ToList();
        if (config.autoPrepare)
            _ = DelayedPrepare(InitialPlacement);
        return found;
    }

    private IAdUnitProvider<T>? Create(Type type)
    {
        try
        {
            var provider = (IAdUnitProvider<T>)ReflectionUtility.CreateInstance(type)!;
            provider.Initialize();
            return provider;
        }
        catch (MissingMethodException)
        {
            // A provider without a parameterless constructor is excluded from discovery.
            return null;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}] Exception when initializing provider {1} {2}", Name, type.Name, error);
            return null;
        }
    }

    /// <summary>Runs the first preparation, deferred until initialisation has returned and the selector is set.</summary>
    private async Task DelayedPrepare(string placement)
    {
        await Task.Yield();
        if (IsBusy || prepareTask is { IsCompleted: false })
            return;
        try
        {
            await PrepareInternal(placement, immediate: false);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}:DelayedPrepare] Exception {1}).", Advertisements, error);
        }
    }

    /// <summary>
    /// Repeats the selection until the selected provider becomes ready. Providers that fail are removed from the candidates.
    /// </summary>
    private async Task<IAdUnitProvider<T>?> SelectProviderWithReadiness(string? placement, bool immediate, CancellationToken token)
    {
        var candidates = Providers.ToList();
        while (candidates.Count > 0)
        {
            var selected = await Select(candidates, placement, immediate, token);
            if (selected == null || token.IsCancellationRequested)
                return null;
            CurrentProvider = selected;
            SubscribeTo(selected);
            LogStep($"Attached StateChanged to provider {Describe(selected)}");
            if (await EnsureProviderReady(selected, placement, token))
                return selected;
            if (token.IsCancellationRequested)
                return null;
            UnsubscribeFrom(selected);
            CurrentProvider = null;
            candidates.Remove(selected);
        }

        return null;
    }

    private async Task<IAdUnitProvider<T>?> Select(
        List<IAdUnitProvider<T>> candidates,
        string? placement,
        bool immediate,
        CancellationToken token
    )
    {
        if (currentSelector == null)
            return null;
        try
        {
            return await currentSelector.SelectProvider(candidates, placement, immediate, token);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "[{0}:{1}] SelectProvider on {2} threw an exception {3}",
                Advertisements,
                Name,
                currentSelector.GetType().Name,
                error
            );
            return null;
        }
    }

    private void ReportOutcome(IAdUnitProvider<T> chosen, TimeTracker elapsed)
    {
        if (chosen.IsReady)
        {
            StateChangedHandler(AdState.Ready);
            return;
        }

        LogStep($"Provider {chosen.GetType().Name} failed to get ready after {elapsed}.");
        // A provider in PrepareFailed has already reported the failure.
        if (chosen.State != AdState.PrepareFailed)
            StateChangedHandler(AdState.PrepareFailed);
    }

    private static string Describe(IAdUnitProvider<T> provider) =>
        $"{provider.GetType().Name} hash={provider.GetHashCode()} subscribers={provider.StateChanged.CountSubscribers()}";

    private void LogStep(string message, [CallerMemberName] string step = "") => Log.Info($"[{Advertisements}:{Name}:{step}] {message}");
}
