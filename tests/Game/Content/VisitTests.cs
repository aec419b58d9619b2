/*
 * Meets loot animals, sharks and shops in the running game by real clicks and by the managers that
 * send them. The constructor starts the game scene and runs it for five seconds, so the static
 * instances used by the tests are there. Tests then force a visit with MakeLootAnimal or
 * MakeSharkAttack instead of waiting for one, and compare the state of the visitor with the
 * screens that are open. WorldTables tells which tile holds which shop.
 */
using System.Numerics;
using Driftrow.Content.Events;
using Driftrow.Content.Scenes;
using Driftrow.Content.Tables;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Content;

/// <summary>The visitors of the real game, met as a player meets them.</summary>
public sealed class VisitTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public VisitTests()
    {
        AppStart.Run(AppOptions.Unattended with { FirstScene = SceneCatalog.Game });
        app.Run(5);
    }

    private static LootAnimalManager Visits => LootAnimalManager.instance!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_bird_flies_across_the_screen_once_and_is_caught_by_a_click()
    {
        // Only the kinds that fly across the interface stay, so the visit cannot bring one that
        // walks on the raft.
        Visits.lootAnimals.RemoveAll(static kind => !kind.spawninUISpace);
        Visits.MakeLootAnimal(false);
        app.Step(2);
        var bird = Visits.lootAnimal!.Get<LootAnimal>()!;
        var sky = Visits.lootAnimalUICam;
        // Asks the camera anew at each call, so it follows the bird.
        Vector2 Seen() => new(sky.WorldToScreen(bird.Transform.Position).X, sky.WorldToScreen(bird.Transform.Position).Y);
        Assert.True(Seen().X < 0);
        app.Run(bird.lifeTime / 2);
        // Half of its lifetime has to bring it to the middle of the window, give or take 5% of the
        // width.
        Assert.Equal(app.Window.Size.X / 2, Seen().X, app.Window.Size.X * 0.05f);
        // Newcomers get more than their raft would bring.
        Assert.Contains("$100", app.ScreenText);

        app.Click(Seen() + new Vector2(0, 10));
        app.Run(1);
        Assert.Contains("GET LOOT", app.ScreenText);
        app.ClickOn("No thanks");
        app.Run(1);
        // The multiplier is static and outlives the bird: it is 2 after the refused loot and 3
        // after the second bird, which nobody clicks.
        Assert.Equal((false, 2), (Visits.isActive, LootAnimal.multiplier));
        Visits.MakeLootAnimal(false);
        app.Run(7);
        Assert.Equal((false, 3, false), (Visits.isActive, LootAnimal.multiplier, sky.Enabled));
    }

    [Fact]
    public void Sharks_find_planks_to_bite_and_keep_off_beaches_and_shops()
    {
        foreach (var tile in BaseWorldSegment.objects.Where(static tile => !tile.isOwned).ToList())
            tile.SetState(BaseWorldSegment.State.ACTIVE, false);
        BaseWorldSegment.onWorldChanged.Invoke();
        var tables = WorldTables.Load();
        // Builds the ids of tiles that no shark may choose, in the form raft-1.column.row: column
        // 3 and row 2 give raft-1.3.2.
        var safe = tables
            .TilesOf(tables.Rafts[0])
            .Where(static row => row.Ground == TileRow.GroundKind.Sand || row.Holds is "skins" or "boosts" or "bar")
            .Select(static row => $"raft-1.{row.Column}.{row.Row}")
            .ToHashSet();
        // One attack proves little, as the target can differ each time, so 25 are made. Each shark
        // is ended and a step passes before the next.
        for (var i = 0; i < 25; i++)
        {
            SharkAttackManager.instance!.MakeSharkAttack();
            var shark = SharkAttackManager.instance.shark!.Get<Shark>()!;
            Assert.DoesNotContain(shark.target.id, safe);
            shark.OnDeath();
            app.Step();
        }
    }

    [Fact]
    public void A_visitor_before_a_hut_takes_the_click()
    {
        var market = Scenes.FindFirst<SaleBuilding>()!;
        var menu = UISaleShopScreen.instance!;
        Player.instance!.Teleport(market.Transform.Position + new Vector3(3, 0, -1.6f));
        app.Run(0.5);
        // The same point is clicked twice: first with nothing in front of the hut, then with the
        // animal there, so only the animal can make the difference.
        var wall = market.Transform.Position + new Vector3(0, 1.5f, -0.3f);
        app.ClickOn(wall);
        Assert.True(menu.isVisible);
        menu.Hide();
        app.Run(1);

        // Replaces the whole list, so this kind is the only one that can come.
        Visits.lootAnimals = [new() { animal = LootVisit.Follower }];
        Visits.MakeLootAnimal(false);
        app.Step(2);
        var animal = Visits.lootAnimal!.Get<LootAnimal>()!;
        // Switched off before the position is set, so the animal does not walk away from the hut.
        animal.agent.Enabled = false;
        animal.Transform.Position = market.Transform.Position + new Vector3(0, 0, -1.2f);
        app.Step(2);
        app.ClickOn(wall);
        Assert.Equal((true, false), (animal.wasUiShown, menu.isVisible));
    }

    [Fact]
    public void All_shops_open_by_a_click()
    {
        var tables = WorldTables.Load();
        // The screens are given as functions, so each instance is looked up when it is checked and
        // not when the list is made.
        foreach (
            var (shop, screen) in new (string, Func<UIBaseScreen>)[]
            {
                ("skins", () => UIShop.instance!),
                ("boosts", () => UIBoostShopScreen.instance!),
                ("bar", () => UIMoraleBoost.instance!),
            }
        )
        {
            // Single fails if the first raft has no such shop or more than one.
            var row = tables.TilesOf(tables.Rafts[0]).Single(row => row.Holds == shop);
            var tile = BaseWorldSegment.objects.Single(tile => tile.id == $"raft-1.{row.Column}.{row.Row}");
            tile.SetState(BaseWorldSegment.State.ACTIVE, false);
            Player.instance!.Teleport(tile.Transform.Position + new Vector3(-2.5f, 0, -1));
            app.Run(1);
            app.ClickOn(tile.Transform.Position + new Vector3(0, 1.5f, -0.4f));
            Assert.True(screen().isVisible, shop);
            // Closed before the next shop, as an open screen could take the next click.
            screen().Hide();
            app.Run(1);
        }
    }
}
