/*
 * Gives the first cross-promotion provider in the list a chance to prepare, and leaves the choice
 * to FirstReadySelector if it does not become ready.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

/// <summary>Selects cross-promotion if it becomes ready, otherwise the first ready provider.</summary>
public class CrossPromoFirstSelector<T> : FirstReadySelector<T>
    where T : class, IAdResult
{
    public override async Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        var crossPromo = providers.Find(p => p is ICrossPromoProvider);
        if (await crossPromo.PrepareOrTimeout(placement, cancellationToken))
            return crossPromo;
        // With no cross-promotion provider in the list there was nothing to fall back from, so
        // nothing is logged.
        if (crossPromo != null)
            Log.Info("[Advertisements:CrossPromoFirstSelector] CrossPromo provider was not ready, falling back.");
        // Receives the full list, so cross-promotion can still win if it becomes ready late.
        return await base.SelectProvider(providers, placement, immediate, cancellationToken);
    }
}
