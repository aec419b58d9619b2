/*
 * Starts the game from saved games whose stored texts and numbers were spoilt on purpose, and
 * checks what is left of them. Both tests load a save, overwrite entries before Open and
 * StartGame, let the game run briefly and then read the live objects. One spoils the shape of list
 * entries, the other the range of values.
 */
using Driftrow.Engine;
using Driftrow.Playtest;
using static ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class StoredListTests
{
    [Fact]
    public void Entries_that_are_no_records_are_skipped_and_the_others_are_kept()
    {
        var saved = SavedGame.Load(SavedGame.SixHours);
        // The keys are copied to a list before the loop writes to the same collection. The
        // player's own inventory is written afterwards, because this loop would otherwise
        // overwrite it.
        foreach (var key in saved.Texts.Keys.Where(static key => key.StartsWith("inventory.", StringComparison.Ordinal)).ToList())
        {
            saved.Texts[key] = """{"list":[null]}""";
        }

        // One good record stands between a null and a string, so reading must go on after the
        // first bad entry and survive the last.
        saved.Texts["inventory.player"] = """{"list":[null,{"resource":0,"amount":7},"x"]}""";
        saved.Texts["TimedUpgrades"] = """{"data":[null,{"id":"speed","isActive":true,"remainingTime":60},5]}""";
        saved.Texts["quest.letters"] = """{"progress":1,"active":true}""";
        // Position decides which letter is meant: the null keeps slot 0, so only the second letter
        // is hidden. The two letters beyond the end of the list stay visible.
        saved.Texts["letters.collection"] = """{"items":[null,{"collected":true},[]]}""";
        // No assertion follows for this entry; it only has to let the game start and step.
        saved.Texts["questRewardsOwed"] = """{"rewards":[null]}""";
        using var app = saved.Open().StartGame(AppOptions.Unattended);
        app.Step(5);

        Assert.Equal(7, Player.instance!.inventory!.GetResource(WOOD));
        Assert.True(TimedUpgradeManager.Get("speed")!.isActive);
        var letters = Scenes.FindAll<Quest>().Single(static quest => quest.id == "letters").Get<QuestHelperCollectItems>()!;
        Assert.Equal([true, false, true, true, true], letters.items.Select(static letter => letter.ActiveSelf));
    }

    [Fact]
    public void Values_outside_their_range_count_as_their_defaults()
    {
        var saved = SavedGame.Load(SavedGame.TenMinutes);
        saved.Texts["character-Player"] = """{"position":{"x":1e30,"y":0,"z":0}}""";
        saved.Texts["TimedUpgrades"] = """{"data":[{"id":"speed","isActive":true,"remainingTime":1e30}]}""";
        // Only the first row may count. The total of 7 shows that the negative amount, the largest
        // int and the unknown resource 99 add nothing.
        saved.Texts["inventory.player"] =
            """{"list":[{"resource":0,"amount":7},{"resource":1,"amount":-3},{"resource":2,"amount":2147483647},{"resource":99,"amount":5}]}""";
        saved.Texts["quest.letters"] = """{"progress":-2147483648,"active":true}""";
        saved.Texts["world.raft-1.5.0"] = """{"id":"raft-1.5.0","currentPaid":"NaN"}""";
        saved.Ints["upgrade.resource-WOOD"] = int.MaxValue;
        saved.Ints["Prestige"] = -1;
        saved.Floats["LootAnimalMultiplier"] = float.NaN;
        using var app = saved.Open().StartGame(AppOptions.Unattended);
        app.Run(3);

        // A position of 1e30 must not be taken over, so the player has to be within 50 units of
        // the origin.
        Assert.InRange(Player.instance!.Transform.Position.Length(), 0, 50);
        Assert.False(TimedUpgradeManager.Get("speed")!.isActive);
        Assert.Equal(7, Player.instance.inventory!.totalItems);
        Assert.Equal(0, Scenes.FindAll<Quest>().Single(static quest => quest.id == "letters").progress);
        Assert.Equal(0, BaseWorldSegment.objects.Single(static tile => tile.id == "raft-1.5.0").currentPaid);
        Assert.Equal(0, ResourceManager.GetData(WOOD)!.upgrade.level);
        // A prestige of -1 falls back to 0, and a multiplier that is not a number falls back to 1.
        Assert.Equal((0, 1), (PrestigeManager.prestigeAmount, LootAnimal.multiplier));
    }
}
