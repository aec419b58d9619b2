/*
 * Follows producers through their cycle of filling, being harvested and resting, and checks the
 * variants for crops and animal pens. Some tests use the tree that comes with the raft; others
 * call Build to put a configured producer around the player, who then harvests by standing in its
 * zone. Tidal waves and prestiges are raised as events and must refill a producer in whatever
 * state it is. Most waits are bounded by simulated seconds chosen from the cycle's timing.
 */
using System.Numerics;
using Driftrow.Content.Models.Items;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
using Type = ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class ProducerTests : RaftFixture
{
    private static ProductionBuilding Tree => ProductionBuilding.objects[0];

    /// <summary>Puts a producer with a zone on the tile where the player stands.</summary>
    private static T Build<T>(Action<T>? setup = null, int column = 1, int row = 1)
        where T : ProductionBuilding, new()
    {
        // The factory hands the component out through this variable, so it is set while the
        // template is being built and not before.
        T? built = null;
        new Template(
            "producer",
            () =>
            {
                var item = new SceneObject("producer", Tile(column, row).activeModel.Transform);
                // The trigger box on the Zone layer is how the producer notices the player; it is
                // 4 units wide and surrounds the spot where the player starts.
                var zone = new SceneObject("zone", item.Transform) { Layer = Layers.Of("Zone") };
                zone.Add<BoxCollider>(c =>
                {
                    c.IsTrigger = true;
                    c.Size = new Vector3(4);
                });
                built = item.Add<T>(p =>
                {
                    p.allowGoldenTools = false;
                    // Runs after the default above, so a test can override it.
                    setup?.Invoke(p);
                });
                return item;
            }
        ).Build(Tile(column, row).activeModel.Transform);
        return built!;
    }

    [Fact]
    public void One_that_a_wave_fills_during_its_cooldown_keeps_its_sign()
    {
        var sign = new SceneObject("Sign");
        var tree = Build<ProductionBuilding>(p =>
        {
            p.UIHarvestPrompt = sign;
            p.timeToProductionAfterHarvest = 1;
        });
        App.Step();
        tree.ProduceAll();
        // Harvests by direct calls, so no simulated time passes and the cooldown of 1 s is still
        // ahead when the next ProduceAll comes.
        while (tree.hasProduct)
            tree.DoHarvest(Sailor);
        Assert.False(sign.ActiveSelf);
        tree.ProduceAll();
        // Runs past the end of the cooldown, which must not hide the sign of a producer that is
        // full again.
        App.Run(1.5);
        Assert.True(sign.ActiveSelf);
    }

    [Fact]
    public void A_tree_fills_gives_a_unit_a_hit_rests_and_fills_again()
    {
        // Filling takes between 4.2 and 5.2 s here, so the two checks sit on either side of its
        // end.
        App.Run(4.2);
        Assert.Equal(ProductionBuilding.State.PRODUCING, Tree.state);
        App.Run(1);
        Assert.Equal((10, ProductionBuilding.State.HARVESTING), (Tree.currentProduction, Tree.state));

        var hits = 0;
        Tree.onHarvest.Add(() => hits++);
        Walk(Key.Right, 0.65);
        Assert.True(App.RunUntil(() => !Tree.hasProduct, 10));
        Assert.Equal((10, 10), (hits, Wood));
        // The rest is over between 9 and 11 s after the last unit was taken.
        App.Run(9);
        Assert.False(Tree.allowProduction);
        App.Run(2);
        Assert.True(Tree.allowProduction);
        // The player has not moved, so the second ten units come without further input.
        Assert.True(App.RunUntil(() => Wood == 20, 20));
    }

    [Fact]
    public void A_boosted_hit_counts_double_and_a_full_bag_takes_nothing()
    {
        var boosts = new SceneObject("boosts");
        // The boost counts although its object stays inactive.
        boosts.SetActive(false);
        boosts.Add<TimedUpgradeManager>(m => m.upgrades = [new() { id = "harvest_WOOD", isActive = true }]);
        Tree.minHarvestYield = 3;
        Tree.maxHarvestYield = 3;
        App.Run(6);
        Walk(Key.Right, 0.65);
        App.RunUntil(() => Wood > 0, 3);
        // One hit takes 3 from the tree, 10 - 3 = 7, and the boost doubles what reaches the bag, 3
        // × 2 = 6.
        Assert.Equal((7, 6), (Tree.currentProduction, Wood));
        // Sets the limit to exactly what is carried. The tree must then keep its 7 units too, so
        // nothing is lost to a full bag.
        Sailor.inventory!.maximumInventorySize = 6;
        App.Run(4);
        Assert.Equal((7, 6), (Tree.currentProduction, Wood));
    }

    [Theory]
    [InlineData(10, 12, 0)]
    [InlineData(15, 0, 15)]
    [InlineData(30, 12, 65)]
    public void Large_producers_rest_the_longer_the_better_their_resource(int capacity, float tier, float seconds)
    {
        // The record has to exist before the producer starts, since the rest is worked out from
        // its tier.
        ResourceManager.instance!.data.Add(new ResourceManager.Data { type = Type.TIN, tier = tier });
        var producer = Build<ProductionBuilding>(p =>
        {
            p.resourceType = Type.TIN;
            p.maxProduction = capacity;
        });
        App.Step(2);
        // Capacity decides whether there is a rest: 10 gets none even at tier 12, while 15 gets 15
        // s at tier 0.
        Assert.Equal(seconds, producer.timeToProductionAfterHarvest, 3);
    }

    [Fact]
    public void Helpers_find_the_nearest_producer_that_is_free_and_owned()
    {
        var near = Build<ProductionBuilding>();
        Build<ProductionBuilding>(column: 1, row: 2);
        ProductionBuilding? Nearest(BaseCharacter? user = null) =>
            ProductionBuilding.FindNearest(new Vector3(8, 0, 0), Type.WOOD, true, user);
        // Nothing has filled yet, so no producer qualifies.
        Assert.Null(Nearest());
        App.Run(6);
        // The nearer one is full as well, but the player stands in its zone, so it counts as taken
        // for anyone else.
        Assert.Equal(Tree, Nearest());
        // Passing the player as user makes the producer the player occupies available again.
        Assert.Equal(near, Nearest(Sailor));
        near.Object.SetActive(false);
        Assert.Equal(Tree, Nearest(Sailor));
        // Without a producer of the type the result is null, even when the third argument is
        // false.
        Assert.Null(ProductionBuilding.FindNearest(default, Type.TIN, false, null));
    }

    [Fact]
    public void The_tidal_wave_fills_a_resting_tree()
    {
        App.Run(6);
        Walk(Key.Right, 0.65);
        App.RunUntil(() => !Tree.hasProduct, 12);
        WorldManager.onTidalWave.Invoke();
        // The rest alone takes over 9 s and filling over 4 s, so 20 wood within 12 s needs the
        // wave.
        Assert.True(App.RunUntil(() => Wood == 20, 12));
    }

    [Fact]
    public void Crops_are_picked_by_walking_among_them()
    {
        var field = Build<ProductionBuildingCropField>(p =>
        {
            p.maxProduction = 4;
            p.crops =
            [
                .. Enumerable
                    .Range(0, 4)
                    .Select(i => new SceneObject("crop", p.Transform) { Transform = { LocalPosition = new Vector3(0, 0, i * 0.5f) } }),
            ];
        });
        App.Run(6);
        Assert.Equal(0.75f, Sailor.speedModifier);
        // Standing still reaches one or two of the four crops, which are 0.5 apart; the walk up
        // the row collects the others.
        Assert.InRange(Wood, 1, 2);
        Walk(Key.Up, 0.5);
        App.Step(2);
        Assert.Equal(4, Wood);
        Assert.Equal(1, Sailor.speedModifier);
        Assert.False(field.hasProduct);
    }

    [Fact]
    public void A_bought_field_unlocks_its_resource()
    {
        var field = Build<ProductionBuildingCropField>(static p => p.maxProduction = 0);
        App.Step();
        // Raises the purchase event by hand, with the field's own segment, instead of paying for a
        // tile.
        BaseWorldSegment.onSegmentCreated.Invoke(field.segment!);
        Assert.Equal("WOOD", ResourceManager.resourceUnlocked);
    }

    [Fact]
    public void A_pen_that_was_filled_by_a_wave_or_a_new_start_gets_its_products()
    {
        var pen = Build<ProductionBuildingAnimalPen>(p =>
        {
            p.maxProduction = 3;
            p.timeToMaxProduction = 2;
            p.harvestRadius = 2;
            p.animalTemplates = [new Template("hen", static () => new SceneObject("hen"))];
            // The products are egg items, yet the bag counts wood because resourceType is not set
            // here.
            p.productTemplate = ItemCatalog.Of(Type.EGG);
        });
        App.Run(3.5);
        // After 3.5 s the animals are there but no product is, although the production time of 2 s
        // is over.
        Assert.Equal((3, 0), (pen.animals.Count, pen.products.Count));
        Assert.True(App.RunUntil(() => Wood == 3, 3));

        WorldManager.onTidalWave.Invoke();
        Assert.True(App.RunUntil(() => Wood == 6, 4));

        App.RunUntil(() => pen.state == ProductionBuilding.State.HARVESTING, 15);
        PrestigeManager.onPrestige.Invoke();
        Assert.True(App.RunUntil(() => Wood == 9, 6));
        // The refill must not add a second set of animals.
        Assert.Equal(3, pen.animals.Count);
    }
}
