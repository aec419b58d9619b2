using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Harvests, empties barns, crafts or sells, whichever yields the most value per second.</summary>
internal sealed class Earn(Newcomer player) : Plan(player)
{
    private const double HarvestTime = 6;
    private const double Yield = 10;
    private const double ServiceTime = 1.5;
    private const float DoorRadius = 0.55f;
    private const float WorkDistance = 1.1f;

    /// <summary>The fill level of a basket at which its barn is worth emptying.</summary>
    private const double FullBasket = 0.8;

    private const double FullBench = 3;

    /// <summary>Weight of the carried goods' value when rating a sale. Below 1, so that the player gathers more before selling.</summary>
    private const double Thrift = 0.4;

    public override bool Try()
    {
        var ways = Perception.Routes;
        var errands = Harvests(ways).Concat(Fetches(ways)).Concat(Crafts(ways)).Concat(Sales(ways)).ToList();
        if (errands.Count == 0)
            return false;
        var best = errands.MaxBy(static errand => errand.Worth / errand.Time)!;
        Work = best.Name;
        var arrived = Controls.Walk(ways.To(best.Spot));
        Diary.Remember(
            $"{best.Name} for {best.Worth:0} in {best.Time:0.0} s, {(arrived ? "at" : "blocked at")} {Perception.PlayerPosition}"
        );
        if (arrived)
            best.Act();
        return true;
    }

    private IEnumerable<EarningOption> Harvests(Routes ways)
    {
        var wanted = Perception.Stands.Where(static hut => hut.Kind == HutInfoKind.Market).SelectMany(static hut => hut.Buys).ToHashSet();
        foreach (var source in Perception.Sources.Where(source => source.IsFull && wanted.Contains(source.Resource)))
        {
            var (spot, length) = ways.Shortest(source.Place, source.Crops == null ? 1.7f : 1);
            if (!float.IsInfinity(length))
                yield return new EarningOption(
                    $"Harvest {source.Resource}",
                    (source.Crops?.Count ?? Yield) * Prices.Of(source.Resource),
                    (length / WalkingSpeed) + HarvestTime,
                    spot,
                    () => Harvest(source)
                );
        }
    }

    private IEnumerable<EarningOption> Fetches(Routes ways)
    {
        foreach (
            var hut in Perception.Stands.Where(static hut =>
                hut.Kind == HutInfoKind.Barn ? hut.Fill >= FullBasket : hut.Stock.Values.Any(static amount => amount >= FullBench)
            )
        )
        {
            var (spot, length) = ways.Shortest(hut.Door, DoorRadius);
            // A player at the door has already received the goods.
            if (length > 1 && !float.IsInfinity(length))
                yield return new EarningOption(
                    $"Fetch from {hut.Kind}",
                    Prices.Of(hut.Stock),
                    (length / WalkingSpeed) + ServiceTime,
                    spot,
                    () => Controls.Wait(0.5)
                );
        }
    }

    /// <summary>Returns an option for each workshop that would turn carried goods into more valuable ones.</summary>
    private IEnumerable<EarningOption> Crafts(Routes ways)
    {
        var carried = Perception.Carried;
        foreach (var workshop in Perception.Stands.Where(static hut => hut.Kind == HutInfoKind.Workshop))
        {
            var gain = Catalogue
                .RecipesOf(workshop.Door)
                .Sum(recipe =>
                    Math.Floor(carried.GetValueOrDefault(recipe.Input) / recipe.Amount)
                    * (Prices.Of(recipe.Output) - (recipe.Amount * Prices.Of(recipe.Input)))
                );
            var (spot, length) = ways.Shortest(workshop.Door, DoorRadius);
            if (gain > 0 && !float.IsInfinity(length))
                yield return new EarningOption("Craft", gain, (length / WalkingSpeed) + ServiceTime, spot, () => Craft(workshop, carried));
        }
    }

    private void Craft(HutInfo workshop, Dictionary<string, double> before)
    {
        Controls.Wait(ServiceTime);
        foreach (var product in Perception.Carried.Keys.Except(before.Keys))
            Diary.Note($"made {product}");

        // A workshop serves once per visit, and what it handed out may be the input of its next recipe.
        var tookNothing = before.All(item => Perception.Carried.GetValueOrDefault(item.Key) >= item.Value);
        if (tookNothing)
            StepBack(workshop.Door);
    }

    private IEnumerable<EarningOption> Sales(Routes ways)
    {
        var carried = Perception.Carried;
        foreach (var market in Perception.Stands.Where(static hut => hut.Kind == HutInfoKind.Market))
        {
            var goods = carried.Where(item => market.Buys.Contains(item.Key)).ToList();
            var (spot, length) = ways.Shortest(market.Door, DoorRadius);
            if (goods.Count == 0 || float.IsInfinity(length))
                continue;
            yield return new EarningOption(
                "Sell",
                Prices.Of(goods) * Thrift,
                (length / WalkingSpeed) + ServiceTime,
                spot,
                () => Sell(market, goods)
            );
        }
    }

    private void Sell(HutInfo market, List<KeyValuePair<string, double>> goods)
    {
        if (!Controls.WaitUntil(() => !market.Buys.Any(Perception.Carried.ContainsKey), 3))
            return;
        foreach (var (resource, amount) in goods)
            Prices.Sell(resource, amount);
    }

    private void Harvest(Source source)
    {
        if (source.Crops != null)
        {
            Gather(source.Place);
            return;
        }

        // The route ends one step short of the producer.
        Controls.Walk([source.Place + (Vector3.Normalize((Perception.PlayerPosition - source.Place) with { Y = 0 }) * WorkDistance)]);
        Controls.WaitUntil(() => !IsFull(source.Place), 15);
    }

    /// <summary>Walks from one crop to the next.</summary>
    private void Gather(Vector3 field)
    {
        List<Vector3> passed = [];
        while (
            Perception.Sources.Where(source => source.Place == field).SelectMany(static source => source.Crops!).Except(passed).ToList()
                is { Count: > 0 } crops
        )
        {
            var next = crops.MinBy(crop => Vector3.DistanceSquared(crop, Perception.PlayerPosition));
            passed.Add(next);
            var ways = Perception.Routes;
            var (spot, length) = ways.Shortest(next, 0.5f);
            if (!float.IsInfinity(length) && !Controls.Walk(ways.To(spot)))
                return;
        }
    }

    private bool IsFull(Vector3 place) => Perception.Sources.Any(source => source.Place == place && source.IsFull);
}
