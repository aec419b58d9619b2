using System.Globalization;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Advertisements.Configuration;

namespace Norvella.Advertisements;

/// <summary>Awaitable helpers for preparing an ad provider.</summary>
public static class AdvertisementsExtensions
{
    internal static AdvertisementsConfigNode ConfigNode =>
        Core.Config.GetConfigNode<AdvertisementsConfigNode>(AdvertisementsConfigNode.ConfigKey);

    internal static string RealtimeStamp => string.Create(CultureInfo.InvariantCulture, $"(Realtime={Clock.Realtime:F2}s)");

    /// <summary>Prepares a provider and waits until it is ready, fails or times out, or the caller cancels.</summary>
    /// <returns>Whether the provider is ready.</returns>
    public static async Task<bool> PrepareOrTimeout<T>(
        this IAdUnitProvider<T>? provider,
        string? placement,
        long timeoutMs,
        CancellationToken cancellationToken
    )
        where T : class, IAdResult
    {
        if (provider == null)
            return false;
        if (provider.IsReady)
            return true;
        Log.InfoFormat(
            "[Advertisements : {0}] Calling Prepare on {1} with timeout={2} {3}",
            nameof(PrepareOrTimeout),
            provider.GetType().Name,
            timeoutMs,
            RealtimeStamp
        );
        try
        {
            var wait = new ReadinessWait<T>(provider, cancellationToken);
            provider.Prepare(placement);
            await wait.WaitAsync(timeoutMs);
        }
        catch (Exception error)
        {
            Log.Error($"[Advertisements:{nameof(PrepareOrTimeout)}] Exception: {error.Message}. StackTrace: {error.StackTrace}");
        }

        return provider.IsReady;
    }

    /// <summary>Prepares a provider and waits for it, using the configured timeout.</summary>
    public static Task<bool> PrepareOrTimeout<T>(this IAdUnitProvider<T>? provider, string? placement, CancellationToken cancellationToken)
        where T : class, IAdResult => PrepareOrTimeout(provider, placement, ConfigNode.timeoutPrepareAfterMs, cancellationToken);

    /// <returns>The provider once it is ready; null if it did not become ready.</returns>
    public static async Task<IAdUnitProvider<T>?> PrepareAsync<T>(
        this IAdUnitProvider<T>? provider,
        string? placement,
        CancellationToken cancellationToken = default
    )
        where T : class, IAdResult => await PrepareOrTimeout(provider, placement, cancellationToken) ? provider : null;

    /// <summary>
    /// A delay that completes without an exception when cancelled. Unlike the clock's own task it completes on the main thread, so a
    /// <see cref="Task.WhenAny(Task, Task)"/> that includes it continues in the same frame.
    /// </summary>
    internal static async Task DelayOrCancel(int milliseconds, CancellationToken cancellationToken) =>
        await Clock
            .Delay(Math.Max(0, milliseconds), cancellationToken)
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
}
