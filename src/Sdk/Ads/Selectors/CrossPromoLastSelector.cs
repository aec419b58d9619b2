/*
 * Tries providers in a fixed order: the first that is not cross-promotion, then the first that is,
 * then the whole list through FirstReadySelector. Each step waits for the one before it to fail.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

/// <summary>Selects the mediation if it becomes ready, and falls back to cross-promotion.</summary>
public class CrossPromoLastSelector<T> : FirstReadySelector<T>
    where T : class, IAdResult
{
    public override async Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        // Find returns the first match; any further mediation providers get their turn only in the
        // base call.
        var other = providers.Find(p => p is not ICrossPromoProvider);
        if (await other.PrepareOrTimeout(placement, cancellationToken))
            return other;
        Log.Info("[Advertisements:CrossPromoLastSelector] Mediation provider was not ready, falling back.");
        var crossPromo = providers.Find(p => p is ICrossPromoProvider);
        if (await crossPromo.PrepareOrTimeout(placement, cancellationToken))
            return crossPromo;
        return await base.SelectProvider(providers, placement, immediate, cancellationToken);
    }
}
