/*
 * Plays the tree-shaking minigame with simulated drags and checks the fruit, the tree's state and
 * the player's position. Most tests call Start, which enlarges the raft, lets the tree ripen and
 * opens the game, and then alternate Swipe with App.Run, since app time moves on only when a test
 * advances it. Others skip Start to meet the tree half grown, during a wave, with a full bag or
 * switched off remotely.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class TreeShakeTests : MinigameFixture
{
    /// <summary>
    /// Searches the scene at each use, so it also finds the new tree after a restart. Single throws
    /// unless exactly one coconut tree exists.
    /// </summary>
    private static TreeShake Tree => Scenes.FindAll<TreeShake>().Single(tree => tree.resourceType == ResourceManager.Type.COCONUT);

    private static int Fallen => Scenes.FindAll<ResourcePickup>().Count;

    [Fact]
    public void Ten_shakes_drop_one_fruit_each_and_the_tree_grows_again_after_its_rest()
    {
        Start();
        var zone = Game(TREE_SHAKE).trigger!;
        for (var shake = 1; shake < 10; shake++)
        {
            // Odd shakes go left and even ones right. The 0.9 s that follow let each shake finish,
            // because a swipe that comes too soon is swallowed.
            Swipe(shake % 2 == 0 ? 0.06f : -0.06f);
            App.Run(0.9);
            Assert.Equal((10 - shake, shake), (Tree.currentProduction, Fallen));
        }

        Assert.Equal("Tree Shake", Sailor.animation!.Get<Animator>()!.StateOf());
        Assert.Equal(0.8f, UIShakeTree.instance!.progress.Value, 0.001f);
        Swipe(0.06f);
        App.Run(2);
        Assert.False(zone.IsActive);
        Assert.InRange(Vector3.Distance(Sailor.Transform.Position, zone.Transform.Position), 0, 0.2f);
        // The player may already have picked up some of the fruit, so only the sum of ground and
        // inventory is certain to be ten.
        Assert.Equal(10, Fallen + Sailor.inventory!.GetResource(ResourceManager.Type.COCONUT));
        Assert.All(Scenes.FindAll<ResourcePickup>(), fruit => Assert.InRange(fruit.Transform.Position.Y, -0.3f, 1));
        AssertBackOnRaft();

        App.Run(7);
        Assert.Equal(0, Tree.currentProduction);
        App.Run(7);
        Assert.True(Tree.state == TreeShake.State.HARVESTING && zone.IsActive && Tree.UIHarvestPrompt!.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_ripe_tree_offers_itself_only_to_a_player_who_has_been_away_since_the_game(bool leaves)
    {
        Start();
        for (var shake = 0; shake < 10; shake++)
        {
            Swipe(0.06f);
            App.Run(0.9);
        }

        App.Run(1);
        if (leaves)
            EnterZone(TREE_SHAKE);
        // The player must come back while the tree is still growing; otherwise the case would not
        // show that an earlier visit counts once the fruit is ripe.
        Assert.Equal(TreeShake.State.PRODUCING, Tree.state);
        Assert.True(App.RunUntil(() => Tree.state == TreeShake.State.HARVESTING));

        // RunUntil returns whether the condition came true in time, so for a player who stayed the
        // full 2 s must pass without an offer.
        Assert.Equal(leaves, App.RunUntil(static () => UIMinigameActivationScreen.instance!.isVisible, 2));
    }

    [Fact]
    public void Short_swipes_and_hovering_shake_nothing_and_quick_swipes_land_one_shake()
    {
        Start();
        Swipe(0.045f);
        App.Run(1);
        Assert.Equal(10, Tree.currentProduction);

        // The second swipe falls into the shake that the first one started, so ten fruits become
        // nine, not eight. The pointer movement afterwards has no button pressed and must change
        // nothing.
        Swipe(0.06f);
        Swipe(0.06f);
        App.Run(1);
        App.MoveTo(Vector2.One);
        App.Run(1);
        Assert.Equal(9, Tree.currentProduction);
    }

    [Fact]
    public void A_player_with_a_full_inventory_is_told_so_instead_of_wasting_the_cooldown()
    {
        OwnTiles(46);
        App.Run(6);
        // One piece of wood fills an inventory of size 1. After Clear, Choose has to succeed at
        // once, which it could not if the refusal had started the cooldown.
        Sailor.inventory!.maximumInventorySize = 1;
        Sailor.inventory.AddResource(ResourceManager.Type.WOOD, 1);
        EnterZone(TREE_SHAKE);
        Assert.True(App.RunUntil(() => App.ScreenText.Contains("Bag full!"), 2));
        Assert.False(UIMinigameActivationScreen.instance!.isVisible);
        Sailor.inventory.Clear();
        Choose(TREE_SHAKE);
    }

    [Fact]
    public void With_a_full_inventory_a_shake_ends_the_game_and_the_tree_keeps_its_fruit()
    {
        Start();
        Sailor.inventory!.maximumInventorySize = 1;
        Sailor.inventory.AddResource(ResourceManager.Type.WOOD, 1);
        Swipe(0.06f);
        App.Run(1);
        Assert.Equal((10, TreeShake.State.HARVESTING, 0), (Tree.currentProduction, Tree.state, Fallen));
        AssertBackOnRaft();
    }

    [Fact]
    public void A_half_grown_tree_drops_only_what_it_bears()
    {
        OwnTiles(46);
        App.RunUntil(() => Tree.currentProduction == 3);
        // Starts the game through the manager, not through the zone, because the tree is not ripe
        // yet. With three fruits borne, the third shake must end the game.
        RaftMinigameManager.StartMinigame(Game(TREE_SHAKE));
        App.Step();
        for (var shake = 0; shake < 3; shake++)
        {
            Swipe(0.06f);
            App.Run(0.9);
        }

        Assert.Equal((3, false), (Fallen, GameManager.isMinigameActive));
    }

    [Fact]
    public void Quitting_during_the_game_stores_the_place_where_the_player_stood()
    {
        Start();
        // Has to be read before Restart, after which Tree would find the new scene's object.
        var stood = Tree.playerPrevPos;
        Restart();
        Sailor.Load();
        Assert.InRange(Vector3.Distance(stood, Sailor.Transform.Position), 0, 0.01f);
    }

    [Fact]
    public void A_game_that_starts_during_a_tidal_wave_returns_the_player_to_the_deck()
    {
        OwnTiles(46);
        App.Run(6);
        // Measured before the wave, as the height that the stored return position must have
        // although the game starts one second into the wave.
        var deck = Sailor.Transform.Position.Y;
        WorldManager.instance!.DoTidalWave();
        App.Run(1);
        RaftMinigameManager.StartMinigame(Game(TREE_SHAKE));
        App.Step();
        Assert.Equal(deck, Tree.playerPrevPos.Y, 0.01f);
    }

    [Fact]
    public void The_remote_switch_removes_the_trees_also_on_the_next_raft()
    {
        Restart(prepare: static phone => phone.RemoteValues.Values["use_minigames"] = "false");
        for (var raft = 0; raft < 2; raft++)
        {
            // The second pass checks the raft that follows a prestige, where the trees could be
            // created anew.
            if (raft > 0)
                PrestigeManager.addPrestige();
            App.Run(1);
            OwnTiles(83);
            App.Run(7);
            Assert.Empty(Scenes.FindAll<TreeShake>());
            Assert.False(Game(TREE_SHAKE).trigger!.IsActive);
        }
    }

    private void Start()
    {
        OwnTiles(46);
        App.Run(6);
        Choose(TREE_SHAKE);
        App.Run(0.5);
        Assert.Contains("SWIPE TO SHAKE!", App.ScreenText);
    }

    /// <summary>
    /// Drags sideways from the centre by a share of the screen's width; a negative share goes left.
    /// On a screen 1000 wide, 0.06 is a drag of 60, which shakes the tree, while 0.045 gives 45,
    /// which does not.
    /// </summary>
    private void Swipe(float share) => App.Drag(ScreenCenter, ScreenCenter + new Vector2(ScreenCenter.X * 2 * share, 0), 0.03);
}
