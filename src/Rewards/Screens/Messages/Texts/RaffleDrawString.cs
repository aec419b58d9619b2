/*
 * Shares its purchase text with prizes, keyed here by the raffle's id, and adds the draw date as
 * small print.
 */
namespace KyrraSDK.UI;

/// <summary>Confirms a raffle entry.</summary>
public sealed class RaffleDrawString(RewardData raffledata) : MessageString
{
    protected override string Description => Purchase(raffledata.id);

    protected override string Disclaimer =>
        $"The draw will take place on {KyrraSmartString.Literal(raffledata.Get_DrawDateString().Truncate())}, "
        + "and the winners will be announce on our twitter account";
}
