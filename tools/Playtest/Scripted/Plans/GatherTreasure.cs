using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Runs from chest to chest on the bonus island, until the time is up.</summary>
internal sealed class GatherTreasure(Newcomer player) : Plan(player)
{
    private const float Reach = 1.3f;

    public override bool Try()
    {
        if (!Perception.IsAway)
            return false;
        if (!Perception.Treasure.Any())
        {
            Controls.Wait(0.3);
            return true;
        }

        var chest = Perception.Treasure.MinBy(chest => Vector3.DistanceSquared(chest, Perception.PlayerPosition));
        var way = Vector3.Normalize((chest - Perception.PlayerPosition) with { Y = 0 });
        Controls.Walk([chest - (way * Reach)]);
        Controls.WaitUntil(() => !Perception.Treasure.Contains(chest), 4);
        return true;
    }
}
