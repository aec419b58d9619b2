/*
 * Plays quests in the real game scene, from meeting a visitor to collecting the reward, and checks
 * what is stored across restarts. A test usually begins with Meet, which owns the tile, waits for
 * the visitor and puts the player before it; App.Run then lets talk, handover and payment take
 * their time. After a Restart, quests are looked up again through The, since the objects of the
 * earlier run belong to the old app. The waits build on one another, so a changed delay in the
 * game can shift every check after it.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using static ResourceManager.Type;

namespace Driftrow.Tests.Quests;

public sealed class QuestTests : GameFixture
{
    /// <summary>
    /// Single throws on no match and on two, so each lookup also checks that the id is unique in
    /// the loaded scene.
    /// </summary>
    private static Quest The(string id) => Scenes.FindAll<Quest>().Single(quest => quest.id == id);

    /// <summary>
    /// Owning comes first because the visitor is looked for right after it; the three steps give it
    /// time to appear. A tile that is already owned is left as it is.
    /// </summary>
    private QuestCharacter Meet(string quest, int tile)
    {
        if (!Tile(tile).isOwned)
            Own(tile);
        App.Step(3);
        var visitor = Scenes.FindAll<QuestCharacter>().Single(v => v.id == quest);
        Visit(visitor);
        return visitor;
    }

    /// <summary>
    /// Moves the player away and lets the app step before going to the visitor, so that the arrival
    /// counts as a new one even if the player already stood there.
    /// </summary>
    private void Visit(QuestCharacter visitor)
    {
        Sailor.Teleport(new Vector3(8, 0, -6));
        App.Step(3);
        Sailor.Teleport(visitor.interactionPoint.Transform.Position + new Vector3(0, 0, -0.2f));
        App.Run(0.8);
    }

    [Fact]
    public void Goods_are_handed_over_once_and_the_reward_is_paid_once()
    {
        var visitor = Meet("picnic", 15);
        var quest = visitor.quest;
        // Target and reward are set on this instance to make the numbers below hold: 12 melons
        // less 5 leaves 7, and 1500 is shown as "1.5k".
        quest.progressTargetValue = 5;
        quest.reward.amount = 1500;
        Assert.True(Sailor.isFrozen);
        Assert.Contains("picnic needs watermelons", visitor.thoughts!.dialog);
        visitor.OnInteract();
        App.Run(6);
        Assert.Equal((true, false), (quest.active, Sailor.isFrozen));

        Sailor.inventory!.AddResource(WATERMELON, 12);
        // The second call follows at once and must not take another five: the split stays 7 and 5,
        // not 2 and 10.
        visitor.OnInteract();
        visitor.OnInteract();
        App.Run(1.5);
        Assert.Equal((7, 5), (Sailor.inventory.GetResource(WATERMELON), visitor.inventory!.GetResource(WATERMELON)));
        Assert.Contains("Granny's Picnic\n5 / 5", App.ScreenText);

        var money = Currencies.money.amount;
        App.Run(5);
        Assert.DoesNotContain("Granny's Picnic\n5 / 5", App.ScreenText);
        Assert.Contains("1.5k\nMoney", App.ScreenText);
        // The click collects and the direct call stands for a second press; money must grow by
        // 1500, not 3000.
        App.ClickOn("Collect");
        UIQuestRewardScreen.instance!.OnClickCollect();
        Assert.Equal(money + 1500, Currencies.money.amount);

        // As long as a quest was to be had there, no shark bit the tile.
        Assert.False(Tile(15).sharkIgnoreOverride);
        // After the reward the player is held once more, and three seconds later is free again,
        // with the visitor and its interaction point switched off.
        App.Run(5.5);
        Assert.True(Sailor.isFrozen);
        App.Run(3);
        Assert.Equal((false, false, false), (Sailor.isFrozen, visitor.Object.IsActive, visitor.interactionPoint.ActiveSelf));
        Restart();
        App.Step(3);
        // A finished quest is stored as full progress with active false, which keeps it out of
        // activeQuests in the next run.
        Assert.Equal((5, false), (The("picnic").progress, The("picnic").active));
        Assert.Empty(Quest.activeQuests);
    }

    [Fact]
    public void Who_brings_the_goods_along_and_stays_hands_them_over_and_is_paid()
    {
        // The goods are in the bag before the meeting, and the player neither moves nor interacts
        // afterwards. The scene's own target stays in force: 15 brought and 3 left means that 12
        // were taken.
        Sailor.inventory!.AddResource(WATERMELON, 15);
        var visitor = Meet("picnic", 15);
        App.Run(6);
        Assert.True(visitor.quest.active);
        Assert.True(App.RunUntil(static () => UIQuestRewardScreen.instance!.isVisible, 12), App.ScreenText);
        Assert.Equal(3, Sailor.inventory.GetResource(WATERMELON));
        App.Run(0.3);
        App.ClickOn("Collect");
        Assert.Contains("You're too thin, dear", visitor.thoughts!.dialog);
    }

    [Fact]
    public void What_was_found_stays_found_after_a_restart()
    {
        Meet("letters", 5);
        var letters = The("letters").Get<QuestHelperCollectItems>()!;
        // The letters lie hidden until the quest has become active, some seconds after the
        // meeting.
        Assert.All(letters.items, static letter => Assert.False(letter.ActiveSelf));
        App.Run(6);
        Assert.All(letters.items, static letter => Assert.True(letter.ActiveSelf));
        Sailor.Teleport(letters.items[0].Transform.Position);
        App.Step(3);
        Assert.Equal(1, The("letters").progress);

        Restart();
        App.Step(3);
        Assert.Equal(["letters"], Quest.activeQuests.Select(static quest => quest.id));
        letters = The("letters").Get<QuestHelperCollectItems>()!;
        // Only the letter that was touched stays hidden after the restart, which fits the stored
        // progress of 1.
        Assert.Equal([false, true, true, true, true], letters.items.Select(static letter => letter.ActiveSelf));
        // Prestige drops the running quest and overwrites its stored record with zero progress, so
        // a later start can't bring it back.
        PrestigeManager.addPrestige();
        App.Step(3);
        Assert.Empty(Quest.activeQuests);
        Assert.DoesNotContain("Lost Mail", App.ScreenText);
        Assert.Equal("""{"progress":0,"active":false}""", Preferences.GetText("quest.letters"));
    }

    [Fact]
    public void Only_what_is_harvested_during_the_quest_counts_and_never_too_much()
    {
        // These three are in the bag before the quest begins and leave its progress at 0.
        Sailor.inventory!.AddResource(CARROT, 3);
        var quest = Meet("muscles", 14).quest;
        quest.progressTargetValue = 10;
        App.Run(6);
        Assert.Equal(0, quest.progress);
        // Gains add up and use takes nothing off: 8 + 5 = 13, cut to the target of 10. Counting
        // what is in the bag would give 3 + 5 = 8 instead.
        Sailor.inventory.AddResource(CARROT, 8);
        Sailor.inventory.ConsumeResource(CARROT, 8);
        Sailor.inventory.AddResource(CARROT, 5);
        App.Step();
        Assert.Equal(10, quest.progress);
        Assert.Contains("10 / 10", App.ScreenText);
    }

    [Fact]
    public void Rewards_wait_for_one_another_and_a_reward_left_open_is_not_lost()
    {
        var screen = UIQuestRewardScreen.instance!;
        var collected = new List<string>();
        // All three are asked for at once. Each waits until the one before it is collected, and
        // its callback runs on collection; null is allowed as a callback.
        screen.Show(Reward.MakeMoneyReward(100), () => collected.Add("first"));
        screen.Show(Reward.MakeResourceReward(WOOD, 7), () => collected.Add("second"));
        screen.Show(Reward.MakeMoneyReward(30), null);
        App.Run(0.5);
        Assert.Contains("100\nMoney", App.ScreenText);
        App.ClickOn("Collect");
        App.Run(1);
        Assert.Contains("7\nWood", App.ScreenText);
        App.ClickOn("Collect");
        Assert.Equal(["first", "second"], collected);
        Assert.Equal((100, 7), (Currencies.money.amount, Sailor.inventory!.GetResource(WOOD)));
        App.Run(1);
        Restart();
        // The third reward was never collected by hand, yet its 30 is there after the restart: 100
        // + 30 = 130.
        Assert.Equal(130, Currencies.money.amount);
    }

    [Fact]
    [ExpectsError("A stored text is no")]
    public void A_damaged_record_leaves_the_quest_as_the_scene_made_it()
    {
        // This is not valid JSON, so reading it must log one error and leave progress at the 2 set
        // below. The id is set in the setup callback, so that the quest knows which record to look
        // for.
        Preferences.SetText("quest.letters", "{ oh");
        var told = 0;
        App.Host.Log.Logged += (_, _, type) => told += type == LogType.Error ? 1 : 0;
        var quest = new SceneObject("Quest").Add<Quest>(static q =>
        {
            q.id = "letters";
            q.progressTargetValue = 5;
            q.progress = 2;
        });
        Assert.Equal((2, false, 1), (quest.progress, quest.active, told));
    }
}
