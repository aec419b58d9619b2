namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Runs to golden tools and golden birds nearby, when the player is in the mood for what they offer.</summary>
internal sealed class TakeChances(Newcomer player) : Plan(player)
{
    private const float FarthestWay = 10;

    public override bool Try()
    {
        if (!Mood.Fancies(Pastime.Film)) return false;
        var ways = Eyes.Ways;
        var (spot, length) = Eyes.Chances.Select(chance => ways.Shortest(chance, 0.8f)).DefaultIfEmpty((Spot: -1, Length: float.PositiveInfinity)).MinBy(static way => way.Length);
        if (length > FarthestWay || !Hands.Walk(ways.To(spot))) return false;
        Hands.WaitUntil(() => Eyes.OpenScreen != null, 1.5);
        return true;
    }
}
