/*
 * Supplies a fixed raffle confirmation without variables, and inherits the empty disclaimer.
 */
namespace KyrraSDK.UI;

public sealed class RaffleConfirmedString : MessageString
{
    protected override string Description => "You've succesfully entered the raffle, keep an eye on our twitter to see if you've won!";
}
