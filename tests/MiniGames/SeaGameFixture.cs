/*
 * Starts a sea game from its menu, arranges its fish, holds the pointer to cast and waits for the
 * result, steps that tests take in this order.
 */
using Driftrow.Engine;

namespace Driftrow.Tests.MiniGames;

/// <summary>Plays diving and fishing by the pointer.</summary>
public abstract class SeaGameFixture : MinigameFixture
{
    protected T Start<T>(RaftMinigame.ID id)
        where T : SeaGame
    {
        Choose(id);
        App.Run(0.5);
        return Game(id).gameScene!.Get<T>()!;
    }

    protected void HoldFor(double seconds)
    {
        App.Press(ScreenCenter);
        App.Run(seconds);
        App.Release(ScreenCenter);
        App.Step(2);
    }

    /// <summary>Leaves so many fish, lined up on the way of a tool that is not steered.</summary>
    protected static void LineUpFish(SeaGame game, int count, float z)
    {
        var catchable = game.fishObjects.FindAll(static fish => fish.Get<Engine.Physics.Collider>() != null);
        foreach (var (index, fish) in catchable.Index())
        {
            // The routines are stopped first, since a running one could move the fish off its new
            // place.
            fish.Get<CollectableFishObject>()!.StopAllRoutines();
            fish.Transform.LocalPosition = fish.Transform.LocalPosition with { Z = z };
            // FindAll made a list of its own, so destroying fish doesn't disturb the loop. Fish
            // without a collider are not in it and stay.
            if (index >= count)
                Scenes.Destroy(fish);
        }
    }

    protected void WaitForCollectButtons()
    {
        Assert.True(App.RunUntil(() => App.ScreenText.Contains("Collect x3"), 60), App.ScreenText);
        App.Run(0.4);
    }
}
