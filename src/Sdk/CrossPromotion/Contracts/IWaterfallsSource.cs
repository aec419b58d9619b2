using System.Threading;
using System.Threading.Tasks;

namespace Norvella.CrossPromo;

/// <summary>Fetches the queues of promoted games. The configuration names the class.</summary>
public interface IWaterfallsSource
{
    /// <summary>Whether any response has been delivered.</summary>
    bool IsInitialized { get; }

    /// <param name="getAdController">Finds the controller that receives a unit's entries.</param>
    void Initialize(Func<AdUnit, IAdUnitController?> getAdController);

    /// <param name="queueName">The queue to request.</param>
    /// <param name="cache">Whether to cache the response for offline starts.</param>
    void PrepareQueueByName(string queueName, bool cache);

    void Deinitialize();

    Task<IAdSignature> GetSkAdNetworkSignatureAsync(string promotedAppId, AdUnit adUnit, ushort fidelityType);

    Task<SelectorData?> GetPatternSelectorDataAsync(
        AdUnit adUnit,
        string? queueName,
        CancellationToken cancellationToken,
        TimeSpan? timeout = null
    );
}
