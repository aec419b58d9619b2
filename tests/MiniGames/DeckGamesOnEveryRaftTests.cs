/*
 * Plays the tree and cooking games on two further rafts and checks that standing in a game's zone
 * costs nothing. Play starts one game, follows its instructions until it ends, then waits for open
 * ads to close so that the next can begin. A prestige adds a raft while the earlier ones stay, so
 * a game could be tied to the wrong trees or kitchen.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Playtest.Scripted;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class DeckGamesOnEveryRaftTests : MinigameFixture
{
    /// <summary>The earlier rafts stay in the scene, with their trees and kitchens.</summary>
    [Fact]
    public void After_each_prestige_the_new_rafts_trees_and_kitchens_can_be_played_to_the_end()
    {
        for (var prestige = 1; prestige <= 2; prestige++)
        {
            PrestigeManager.addPrestige();
            App.Run(8);
            OwnTiles(90);
            App.Run(6);
            foreach (var id in new[] { TREE_SHAKE, COOKING, TREE_SHAKE_2, COOKING_2 })
                Play(id);
            Assert.All(Scenes.FindAll<ResourcePickup>(), fruit => Assert.InRange(fruit.Transform.Position.Y, -0.3f, 1.2f));
        }
    }

    /// <summary>A game's payout arrives while the player stands in the zone.</summary>
    [Fact]
    public void Standing_in_a_zone_pays_for_no_neighbouring_tile()
    {
        // Without money nothing could be paid, and the check below would prove nothing.
        Currencies.money.Add(1000);
        foreach (var id in new[] { NET_THROW, SHARK_ATTACK, TREE_SHAKE, COOKING, NET_THROW_2, TREE_SHAKE_2, COOKING_2 })
        {
            EnterZone(id);
            var money = Currencies.money.amount;
            App.Run(2);
            // Income may still arrive, so only a loss fails.
            Assert.True(Currencies.money.amount >= money, $"The zone of {id} pays for a tile.");
        }
    }

    private void Play(RaftMinigame.ID id)
    {
        Game(id).cooldownMinutes = 0;
        Choose(id);
        App.Run(0.5);
        Assert.True(GameManager.isMinigameActive);
        // The camera's target must be near this game's own trigger, which shows that the right
        // raft is being played.
        Assert.InRange(Vector3.Distance(CameraFollow.instance!.target!.Position, Game(id).trigger!.Transform.Position), 0, 5);
        for (var end = Clock.Time + 90; GameManager.isMinigameActive; )
        {
            Assert.True(Clock.Time < end, $"{id} does not end.");
            if (DeckGameMoves.FollowInstruction(App))
                continue;

            App.Run(0.5);
            if (App.ScreenText.Contains("[Speed 30 s]"))
                App.ClickOn("Speed 30 s");
        }

        Assert.True(App.RunUntil(() => Ads.TrueForAll(ad => ad.IsClosed)));
        App.Run(2);
    }
}
