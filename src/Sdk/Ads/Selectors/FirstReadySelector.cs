/*
 * Returns a ready provider at once, or prepares them all in parallel and takes the first that
 * succeeds. The cross-promotion selectors use it as their last step.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

/// <summary>Selects the first provider that becomes ready.</summary>
public class FirstReadySelector<T> : ISelector<T>
    where T : class, IAdResult
{
    public virtual async Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        // If several are ready, list order decides.
        if (providers.Find(p => p.IsReady) is { } ready)
            return ready;
        var waits = providers.ConvertAll(p => p.PrepareAsync(placement, cancellationToken));
        while (waits.Count > 0)
        {
            var ended = await Task.WhenAny(waits);
            if (await ended is { } first)
                return first;
            // A finished task must leave the list, or WhenAny would return it again at once and
            // the loop would not end.
            waits.Remove(ended);
        }

        return null;
    }

    public virtual void OnFinished(T result) { }
}
