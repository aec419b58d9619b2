/*
 * Adds a readable placement and its setter to the app-open ad controller.
 */
namespace Norvella.Advertisements;

public interface IAppOpenAdsController : IAdUnitController<IAppOpenAdResult>
{
    string? Placement { get; }

    void SetPlacement(string? placement);
}
