/*
 * Lets a caller set a minimum bid and its currency.
 */
namespace Norvella.Advertisements;

public interface IBiddingProvider
{
    void SetBidFloor(decimal bidFloor, string bidCurrency);
}
