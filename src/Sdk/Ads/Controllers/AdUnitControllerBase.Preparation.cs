using System.Runtime.CompilerServices;
using System.Threading;
using System.Threading.Tasks;
using Norvella.Utility;

namespace Norvella.Advertisements;

public abstract partial class AdUnitControllerBase<T>
{
    /// <summary>Chooses a provider and gets it ready.</summary>
    /// <param name="placement">What the ad is for.</param>
    /// <param name="immediate">Whether a show does this for itself; it then tells the outcome too.</param>
    protected async Task PrepareInternal(string? placement, bool immediate)
    {
        if (isCurrentlyShowing || State is AdState.WillShow or AdState.Showing || (!immediate && isShowPending))
        {
            LogStep(
                $"PrepareInternal called while ad is showing or pending, skipping provider switch (provider={CurrentProvider?.GetType().Name ?? "null"})."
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
        if (CurrentProvider is { } former)
        {
            LogStep($"Detaching StateChanged from provider {Describe(former)}");
            Unfollow(former);
        }

        if (!immediate && State is AdState.PreInitialization or AdState.Finished or AdState.Default)
            StateChangedHandler(AdState.Preparing);
        var chosen = await SelectProviderWithReadiness(placement, immediate, token);
        // A newer preparation took over; it tells how things stand.
        if (token.IsCancellationRequested)
            return;
        CurrentProvider = chosen;
        if (chosen == null)
        {
            LogStep($"Selector {currentSelector?.GetType().Name} returned null after {elapsed}.");
            StateChangedHandler(AdState.PrepareFailed);
        }
        else if (!immediate)
            TellOutcome(chosen, elapsed);
    }

    /// <returns>Whether the provider is or got ready in time.</returns>
    protected static Task<bool> EnsureProviderReady(IAdUnitProvider<T>? provider, string? placement, CancellationToken token) =>
        provider.PrepareOrTimeout(placement, token);

    /// <summary>The first preparation, once the call that created the unit has returned and its selector is in place.</summary>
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

    private void TellOutcome(IAdUnitProvider<T> chosen, TimeTracker elapsed)
    {
        if (chosen.IsReady)
        {
            StateChangedHandler(AdState.Ready);
            return;
        }

        LogStep($"Provider {chosen.GetType().Name} failed to get ready after {elapsed}.");
        // Otherwise the provider has told of it.
        if (chosen.State != AdState.PrepareFailed)
            StateChangedHandler(AdState.PrepareFailed);
    }

    /// <summary>Asks the selector until the provider it names gets ready; those that don't are no longer candidates.</summary>
    private async Task<IAdUnitProvider<T>?> SelectProviderWithReadiness(string? placement, bool immediate, CancellationToken token)
    {
        var candidates = Providers.ToList();
        while (candidates.Count > 0)
        {
            var selected = await Select(candidates, placement, immediate, token);
            if (selected == null || token.IsCancellationRequested)
                return null;
            CurrentProvider = selected;
            Follow(selected);
            LogStep($"Attached StateChanged to provider {Describe(selected)}");
            if (await EnsureProviderReady(selected, placement, token))
                return selected;
            if (token.IsCancellationRequested)
                return null;
            Unfollow(selected);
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

    private static string Describe(IAdUnitProvider<T> provider) =>
        $"{provider.GetType().Name} hash={provider.GetHashCode()} subscribers={provider.StateChanged.CountSubscribers()}";

    private void LogStep(string message, [CallerMemberName] string step = "") => Log.Info($"[{Advertisements}:{Name}:{step}] {message}");
}
