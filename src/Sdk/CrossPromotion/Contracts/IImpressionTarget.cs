using System.Threading.Tasks;

namespace Norvella.CrossPromo;

/// <summary>An impression reporter. Targets are tried by descending priority until one returns true.</summary>
public interface IImpressionTarget
{
    int Priority { get; }

    void Initialize();

    void Deinitialize();

    Task<bool> ExecuteImpression(AdUnit adUnit, IAdInfo adInfo);

    Task<bool> ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints);

    /// <summary>Sends the given endpoints; <paramref name="processUrls"/> fills their placeholders first.</summary>
    Task<bool> ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints, bool processUrls);
}
