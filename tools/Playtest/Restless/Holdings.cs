using Driftrow.Engine;

namespace Driftrow.Playtest.Restless;

/// <summary>What the player owns.</summary>
/// <param name="Money">Including the income that is still on its way.</param>
/// <param name="Goods">All goods in the bag, in the huts and with the helpers, between which they may move at once after a start.</param>
/// <param name="Tiles">The number of owned tiles.</param>
internal sealed record Holdings(double Money, int Goods, int Tiles)
{
    public static Holdings Read() =>
        new(
            Currencies.money.amount + Currencies.money.pending,
            Player.instance!.inventory!.totalItems
                + Scenes.FindAll<StockHut>().Sum(static hut => hut.inventory.totalItems)
                + Helper.helpers.Sum(static helper => helper.inventory?.totalItems ?? 0),
            BaseWorldSegment.numOwnedTiles
        );
}
