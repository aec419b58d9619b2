namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Walks to a nearby golden tool or loot bird, if the video cooldown has passed.</summary>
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
