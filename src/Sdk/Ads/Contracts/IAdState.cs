/*
 * Exposes an ad state and a delegate that subscribers join with +=.
 */
namespace Norvella.Advertisements;

public interface IAdState
{
    AdState State { get; }

    Action<AdState>? StateChanged { get; set; }
}
