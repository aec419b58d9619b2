namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Runs to golden tools and golden birds nearby, when the player is in the mood for what they offer.</summary>
internal sealed class CollectBonuses(Newcomer player) : Plan(player)
{
    private const float FarthestWay = 10;

    public override bool Try()
    {
        if (!Mood.IsDue(OptionalActivity.Film))
            return false;
        var ways = Perception.Routes;
        var (spot, length) = Perception
            .Bonuses.Select(chance => ways.Shortest(chance, 0.5f))
            .DefaultIfEmpty((Spot: -1, Length: float.PositiveInfinity))
            .MinBy(static way => way.Length);
        if (length > FarthestWay || !Controls.Walk(ways.To(spot)))
            return false;
        Controls.WaitUntil(() => Perception.OpenScreen != null, 1.5);
        return true;
    }
}
