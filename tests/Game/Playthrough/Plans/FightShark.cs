/*
 * Takes the shortest way to within 1.6 of a shark and waits there until Eyes sees none; the result
 * is true even when 20 seconds pass first.
 */
namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Stands beside a shark until it has had enough.</summary>
internal sealed class FightShark(Newcomer player) : Plan(player)
{
    private const float Reach = 1.6f;

    public override bool Try()
    {
        if (Eyes.Shark is not { } shark) return false;
        var ways = Eyes.Ways;
        var (spot, length) = ways.Shortest(shark, Reach);
        if (float.IsInfinity(length) || !Hands.Walk(ways.To(spot))) return false;
        Hands.WaitUntil(() => Eyes.Shark == null, 20);
        return true;
    }
}
