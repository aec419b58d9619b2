namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Stands next to a shark until it is defeated.</summary>
internal sealed class FightShark(Newcomer player) : Plan(player)
{
    private const float Reach = 1.6f;

    public override bool Try()
    {
        if (Perception.Shark is not { } shark)
            return false;
        var ways = Perception.Routes;
        var (spot, length) = ways.Shortest(shark, Reach);
        if (float.IsInfinity(length) || !Controls.Walk(ways.To(spot)))
            return false;
        Controls.WaitUntil(() => Perception.Shark == null, 20);
        return true;
    }
}
