using System.Numerics;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Runs from chest to chest on the bonus island, until the time is up.</summary>
internal sealed class GatherTreasure(Newcomer player) : Plan(player)
{
    private const float Reach = 1.3f;

    public override bool Try()
    {
        if (!Eyes.IsAway) return false;
        if (!Eyes.Treasure.Any())
        {
            Hands.Wait(0.3);
            return true;
        }

        var chest = Eyes.Treasure.MinBy(chest => Vector3.DistanceSquared(chest, Eyes.Me));
        var way = Vector3.Normalize((chest - Eyes.Me) with { Y = 0 });
        Hands.Walk([chest - (way * Reach)]);
        Hands.WaitUntil(() => !Eyes.Treasure.Contains(chest), 4);
        return true;
    }
}
