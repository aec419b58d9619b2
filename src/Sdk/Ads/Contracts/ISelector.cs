using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements;

/// <summary>
/// Chooses the provider for a show. The configuration names the selector class of each ad unit; the class needs a parameterless
/// constructor.
/// </summary>
public interface ISelector<T> : ISelectorMarker
    where T : class, IAdResult
{
    /// <param name="providers">The candidates, in discovery order.</param>
    /// <param name="placement">The placement of the ad.</param>
    /// <param name="immediate">True when a show is waiting for the selection.</param>
    /// <param name="cancellationToken">Cancels the selection.</param>
    /// <returns>The chosen provider, or null.</returns>
    Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    );

    /// <summary>Called once after each show of the unit, before any other listener is notified.</summary>
    void OnFinished(T result);
}
