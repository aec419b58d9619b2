/*
 * Rates what the player could do next and carries out the best choice. Four generators turn the
 * visible producers and huts into options with an estimated value, a duration and an action for
 * the arrival, leaving out places that cannot be reached. TryRun picks the highest value per
 * second, walks there and runs the action. All options of one turn share a RouteFinder, which also
 * supplies the path to the chosen cell. Completed sales are recorded in Prices, which in turn
 * supplies the values for later estimates.
 */
using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Harvests, empties barns, crafts or sells, whichever yields the most value per second.</summary>
internal sealed class Earn(ScriptedPlayer player) : Plan(player)
{
    /// <summary>
    /// Only an estimate for the rating; the actual harvest ends on its own conditions.
    /// </summary>
    private const double HarvestSeconds = 6;
    /// <summary>
    /// Assumed yield of a producer that has no list of crops to count.
    /// </summary>
    private const double UnitsPerHarvest = 10;
    /// <summary>
    /// Used in the estimates and also as the real waiting time in Craft.
    /// </summary>
    private const double HutVisitSeconds = 1.5;
    private const float DoorRadius = 0.55f;
    private const float HarvestDistance = 1.1f;

    /// <summary>The fill level of a basket at which its barn is worth emptying.</summary>
    private const double MinBarnFillLevel = 0.8;

    /// <summary>
    /// One resource in stock at this amount is enough.
    /// </summary>
    private const double MinWorkshopStock = 3;

    /// <summary>Weight of the carried goods' value when rating a sale. Below 1, so that the player gathers more before selling.</summary>
    private const double SaleWeight = 0.4;

    public override bool TryRun()
    {
        var routes = Perception.Routes;
        var options = HarvestOptions(routes).Concat(FetchOptions(routes)).Concat(CraftOptions(routes)).Concat(SaleOptions(routes)).ToList();
        if (options.Count == 0)
            return false;
        // For example, goods worth 100 count as 40 when sold, and with 5 s in total that gives 8
        // per second. It beats a harvest worth 60 in 10 s, which gives 6. On a tie the earlier
        // option wins, so harvesting comes before selling.
        var best = options.MaxBy(static option => option.Value / option.Seconds)!;
        Activity = best.Name;
        var arrived = Controls.Walk(routes.PathTo(best.Cell));
        Log.AddAction(
            $"{best.Name} for {best.Value:0} in {best.Seconds:0.0} s, {(arrived ? "at" : "blocked at")} {Perception.PlayerPosition}"
        );
        if (arrived)
            best.OnArrival();
        // A blocked walk also counts as a run. Walk has already stepped aside by then, so the next
        // attempt starts from another place.
        return true;
    }

    private IEnumerable<EarningOption> HarvestOptions(RouteFinder routes)
    {
        // Goods that no market accepts are not harvested.
        var wanted = Perception
            .Huts.Where(static hut => hut.Kind == HutInfoKind.Market)
            .SelectMany(static hut => hut.AcceptedResources)
            .ToHashSet();
        foreach (var producer in Perception.Producers.Where(producer => producer.IsFull && wanted.Contains(producer.Resource)))
        {
            // A producer without crops is approached only roughly here; Harvest walks the
            // remaining distance.
            var (cell, length) = routes.FindShortest(producer.Position, producer.Crops == null ? 1.7f : 1);
            if (!float.IsInfinity(length))
                yield return new EarningOption(
                    $"Harvest {producer.Resource}",
                    (producer.Crops?.Count ?? UnitsPerHarvest) * HarvestValue(producer.Resource),
                    (length / WalkingSpeed) + HarvestSeconds,
                    cell,
                    () => Harvest(producer)
                );
        }
    }

    private IEnumerable<EarningOption> FetchOptions(RouteFinder routes)
    {
        // Barns go by their fullest basket, other huts by the amount in stock.
        foreach (
            var hut in Perception.Huts.Where(static hut =>
                hut.Kind == HutInfoKind.Barn
                    ? hut.FillLevel >= MinBarnFillLevel
                    : hut.Stock.Values.Any(static amount => amount >= MinWorkshopStock)
            )
        )
        {
            var (cell, length) = routes.FindShortest(hut.Door, DoorRadius);
            // A player at the door has already received the goods.
            if (length > 1 && !float.IsInfinity(length))
                yield return new EarningOption(
                    $"Fetch from {hut.Kind}",
                    Prices.ValueOf(hut.Stock),
                    (length / WalkingSpeed) + HutVisitSeconds,
                    cell,
                    () => Controls.Wait(0.5)
                );
        }
    }

    /// <summary>Returns an option for each workshop that would turn carried goods into more valuable ones.</summary>
    private IEnumerable<EarningOption> CraftOptions(RouteFinder routes)
    {
        // Read once, before the walk, so that Craft can compare it with what is carried
        // afterwards.
        var carried = Perception.Carried;
        foreach (var workshop in Perception.Huts.Where(static hut => hut.Kind == HutInfoKind.Workshop))
        {
            // Only whole batches count. With 7 units carried, 3 needed per batch, an output worth
            // 10 and an input worth 2, the gain is 2 * (10 - 6) = 8. A recipe that loses value
            // lowers the workshop's sum.
            var gain = Shops
                .RecipesOf(workshop.Door)
                .Sum(recipe =>
                    Math.Floor(carried.GetValueOrDefault(recipe.Input) / recipe.Amount)
                    * (Prices.ValueOf(recipe.Output) - (recipe.Amount * Prices.ValueOf(recipe.Input)))
                );
            var (cell, length) = routes.FindShortest(workshop.Door, DoorRadius);
            if (gain > 0 && !float.IsInfinity(length))
                yield return new EarningOption(
                    "Craft",
                    gain,
                    (length / WalkingSpeed) + HutVisitSeconds,
                    cell,
                    () => Craft(workshop, carried)
                );
        }
    }

    private void Craft(HutInfo workshop, Dictionary<string, double> before)
    {
        Controls.Wait(HutVisitSeconds);
        // Logs only products of which none was carried when the option was created.
        foreach (var product in Perception.Carried.Keys.Except(before.Keys))
            Log.AddMilestone($"made {product}");

        // A workshop serves once per visit, and what it handed out may be the input of its next recipe.
        var tookNothing = before.All(item => Perception.Carried.GetValueOrDefault(item.Key) >= item.Value);
        // If no carried amount has fallen, the player leaves the door so that the next arrival is
        // a new visit.
        if (tookNothing)
            StepAwayFrom(workshop.Door);
    }

    private IEnumerable<EarningOption> SaleOptions(RouteFinder routes)
    {
        var carried = Perception.Carried;
        foreach (var market in Perception.Huts.Where(static hut => hut.Kind == HutInfoKind.Market))
        {
            // Also serves as the record of what was sold, since the goods are gone from the
            // inventory after the sale.
            var goods = carried.Where(item => market.AcceptedResources.Contains(item.Key)).ToList();
            var (cell, length) = routes.FindShortest(market.Door, DoorRadius);
            if (goods.Count == 0 || float.IsInfinity(length))
                continue;
            yield return new EarningOption(
                "Sell",
                Prices.ValueOf(goods) * SaleWeight,
                (length / WalkingSpeed) + HutVisitSeconds,
                cell,
                () => Sell(market, goods)
            );
        }
    }

    private void Sell(HutInfo market, List<KeyValuePair<string, double>> goods)
    {
        // The sale is complete when nothing that the market accepts is carried any more. After 3
        // seconds without that, no sale is recorded, because the amounts sold would be unknown.
        if (!Controls.WaitUntil(() => !market.AcceptedResources.Any(Perception.Carried.ContainsKey), 3))
            return;
        foreach (var (resource, amount) in goods)
            Prices.RecordSale(resource, amount);
    }

    private void Harvest(ProducerInfo producer)
    {
        if (producer.Crops != null)
        {
            Gather(producer.Position);
            return;
        }

        // The route ends one step short of the producer.
        Controls.Walk([
            producer.Position + (Vector3.Normalize((Perception.PlayerPosition - producer.Position) with { Y = 0 }) * HarvestDistance),
        ]);
        // The producer record is a snapshot, so fullness has to be read again, with the position
        // identifying the producer.
        Controls.WaitUntil(() => !IsFull(producer.Position), 15);
    }

    /// <summary>Walks from one crop to the next.</summary>
    private void Gather(Vector3 field)
    {
        // Each crop is tried at most once, so the loop ends even if a crop stays in place after
        // the visit.
        List<Vector3> visited = [];
        // The crops are read again on each round, so those picked on the way drop out.
        while (
            Perception
                .Producers.Where(producer => producer.Position == field)
                .SelectMany(static producer => producer.Crops!)
                .Except(visited)
                .ToList()
                is { Count: > 0 } crops
        )
        {
            var next = crops.MinBy(crop => Vector3.DistanceSquared(crop, Perception.PlayerPosition));
            visited.Add(next);
            var routes = Perception.Routes;
            var (cell, length) = routes.FindShortest(next, 0.5f);
            // An unreachable crop is skipped, while a blocked walk ends the gathering.
            if (!float.IsInfinity(length) && !Controls.Walk(routes.PathTo(cell)))
                return;
        }
    }

    /// <summary>
    /// Also false when no active producer is at this position, which ends the wait in Harvest.
    /// </summary>
    private bool IsFull(Vector3 position) => Perception.Producers.Any(producer => producer.Position == position && producer.IsFull);

    /// <summary>The value of one unit. Once all tiles are bought, goods that a visitor still waits for come first.</summary>
    private double HarvestValue(string resource) =>
        Perception.IsRaftComplete
        && Perception.Visitors.Any(visitor => visitor.State == VisitorState.InProgress && visitor.RequestedResource == resource)
            ? double.PositiveInfinity
            : Prices.ValueOf(resource);
}
