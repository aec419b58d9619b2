using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements;

/// <summary>
/// Chooses who serves a show. The configuration names the class for each ad unit; it needs a constructor without arguments.
/// </summary>
public interface ISelector<T> : ISelectorMarker
    where T : class, IAdResult
{
    /// <param name="providers">The candidates, in the order in which they were found.</param>
    /// <param name="placement">What the ad is shown for.</param>
    /// <param name="immediate">Whether a show waits for the answer.</param>
    /// <param name="cancellationToken">Ends the search early.</param>
    /// <returns>The provider, or none.</returns>
    Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    );

    /// <summary>Called once after each show of the unit, before anybody else hears of its end.</summary>
    void OnFinished(T result);
}
