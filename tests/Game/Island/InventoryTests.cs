/*
 * Checks what an inventory keeps, refuses and stores. Opening an Inventory under a name reads the
 * stored contents, so a second object named bag shows what was saved, without a save call in the
 * tests. Limits exist for the whole inventory and for a single resource, and the two report an
 * excess differently. Of turns the contents into text in their order.
 */
using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using static ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class InventoryTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    private static string Of(Inventory inventory) => string.Join(' ', inventory.contents.Select(item => $"{item.resource}:{item.amount}"));

    [Fact]
    public void Contents_return_in_their_order_and_a_used_up_resource_comes_back_last()
    {
        var bag = new Inventory("bag");
        foreach (var resource in new[] { WOOD, FISH, TIN })
            bag.AddResource(resource, 5);
        // Taking 7 of 5 wood stops at zero and removes the entry, and the missing gold is passed
        // over; added again, wood goes to the end.
        bag.ConsumeResources([new(WOOD, 7), new(FISH, 2), new(GOLD, 1)]);
        bag.AddResource(WOOD, 1);

        Assert.Equal("FISH:3 TIN:5 WOOD:1", Of(new Inventory("bag")));
        Assert.Equal(
            "{\"list\":[{\"resource\":1,\"amount\":3},{\"resource\":7,\"amount\":5},{\"resource\":0,\"amount\":1}]}",
            Preferences.GetText("inventory.bag")
        );
    }

    [Theory]
    [InlineData(10, 8, 5, 2, 10, 3)]
    [InlineData(10, 10, 3, 0, 10, 3)]
    [InlineData(10, 4, 3, 3, 7, 0)]
    [InlineData(5, 9, 3, 0, 9, 3)]
    public void A_full_inventory_takes_only_what_fits(int cap, int held, int added, int taken, int total, int excess)
    {
        var bag = new Inventory("bag");
        bag.AddResource(WOOD, held);
        // Set after the first goods, so that the stock can exceed it, as with 9 held and a limit
        // of 5.
        bag.maximumInventorySize = cap;
        var heard = 0;
        bag.onItemAdded.Add(item => heard += item.amount);

        Assert.Equal((excess != 0, excess), bag.AddResource(TIN, added));
        Assert.Equal((taken, total), (bag.GetResource(TIN), bag.totalItems));
        // A partly refused addition is not announced, even for the 2 of 5 that went in.
        Assert.Equal(excess == 0 ? added : 0, heard);
    }

    [Fact]
    public void A_limit_holds_for_its_own_resource()
    {
        var hut = new Inventory("hut");
        hut.SetLimit(FISH, 50);
        hut.AddResource(FISH, 48);
        // 48 + 5 is 3 over 50; here the excess comes as a negative number.
        Assert.Equal((true, -3f), hut.AddResource(FISH, 5));
        hut.SetLimit(FISH, 20);
        hut.AddResource(WOOD, 60);
        // A lowered limit cuts nothing by itself; the next addition brings fish down to 20.
        Assert.Equal("FISH:50 WOOD:60", Of(hut));
        hut.AddResource(FISH, 1);
        Assert.Equal("FISH:20 WOOD:60", Of(hut));
    }

    [Fact]
    public void Items_that_fly_away_are_still_there_when_the_flight_begins()
    {
        var bag = new Inventory("bag");
        bag.AddResource(FISH, 3);
        var seen = "";
        // Looks at the bag in the middle of the call, before the fish are taken out.
        bag.AnimateItemsToPos = (_, _, _, _) => seen = Of(bag);
        bag.ConsumeResource(FISH, 3, Vector3.One);
        Assert.Equal(("FISH:3", ""), (seen, Of(bag)));
    }

    [Fact]
    [ExpectsError("A stored text is no")]
    public void Unreadable_stored_text_gives_an_empty_inventory()
    {
        Preferences.SetText("inventory.bag", "{\"list\":[{");
        var bag = new Inventory("bag");
        bag.AddResource(WOOD, 1);
        Assert.Equal("WOOD:1", Of(new Inventory("bag")));
    }
}
