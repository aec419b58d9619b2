/*
 * Binds the generic controller to rewarded results without adding members.
 */
namespace Norvella.Advertisements;

public interface IRewardedController : IAdUnitController<IRewardedAdResult>;
