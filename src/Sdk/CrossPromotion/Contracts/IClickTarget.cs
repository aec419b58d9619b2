using System.Threading.Tasks;

namespace Norvella.CrossPromo;

/// <summary>A click handler. Targets are tried by descending priority until one returns true.</summary>
public interface IClickTarget
{
    int Priority { get; }

    void Initialize();

    void Deinitialize();

    Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo);

    /// <summary>Executes a click on one game of an ad that shows several.</summary>
    Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo, string appId, List<string> trackingEndpoints);
}
