/*
 * Handles one chest per run, walking straight at the nearest full one without a route search.
 */
using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Runs from chest to chest on the bonus island, until the time is up.</summary>
internal sealed class GatherTreasure(ScriptedPlayer player) : Plan(player)
{
    private const float HarvestDistance = 1.3f;

    public override bool TryRun()
    {
        if (!Perception.IsOnBonusIsland)
            return false;
        // Waiting counts as a run, so the plan keeps its turn while no chest is full.
        if (!Perception.FullChests.Any())
        {
            Controls.Wait(0.3);
            return true;
        }

        var chest = Perception.FullChests.MinBy(chest => Vector3.DistanceSquared(chest, Perception.PlayerPosition));
        // Height is dropped: from X 0, a chest at X 5 gives a stop at X 3.7.
        var direction = Vector3.Normalize((chest - Perception.PlayerPosition) with { Y = 0 });
        Controls.Walk([chest - (direction * HarvestDistance)]);
        Controls.WaitUntil(() => !Perception.FullChests.Contains(chest), 4);
        return true;
    }
}
