/*
 * Supplies a fixed purchase confirmation without variables, and inherits the empty disclaimer.
 */
namespace KyrraSDK.UI;

public sealed class PrizeConfirmedString : MessageString
{
    protected override string Description => "Item succesfully bought, check your email for instructions on how to redeem";
}
