using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest.Scripted.Plans;

namespace Driftrow.Playtest.Scripted;

/// <summary>
/// Plays the game like a new player, using only what is on screen. Repeatedly runs the first <see cref="Plan"/> that applies.
/// </summary>
internal sealed class ScriptedPlayer
{
    /// <summary>Plans in a row that may have no effect before the player counts as stuck.</summary>
    private const int MaxPlansWithoutProgress = 25;

    private const double ReportIntervalSeconds = 1200;

    private readonly Plan[] plans;
    private readonly Dictionary<string, (double Seconds, double Coins)> activityTotals = [];
    private int plansWithoutProgress;
    private double nextReport = ReportIntervalSeconds;

    public ScriptedPlayer(HeadlessApp app, Action<string> writeLine)
    {
        Perception = new Perception(app);
        Controls = new PlayerControls(app, Perception);
        Log = new ProgressLog(writeLine);
        Shops = new ShopMemory(this);
        plans =
        [
            new HandleScreens(this),
            new GatherTreasure(this),
            new FightShark(this),
            new MeetVisitors(this),
            new RepairTiles(this),
            new CollectBonuses(this),
            new PlayMinigames(this),
            new Prestige(this),
            new VisitHuts(this),
            new BuyTile(this),
            new Earn(this),
            new Idle(this),
        ];
    }

    public Perception Perception { get; }

    public PlayerControls Controls { get; }

    public ProgressLog Log { get; }

    public PriceMemory Prices { get; } = new();

    public ShopMemory Shops { get; }

    public ActivityCooldowns Cooldowns { get; } = new();

    /// <summary>The resources that the raft produces.</summary>
    public HashSet<string> ProducedResources { get; private set; } = [];

    /// <summary>The price of the cheapest tile. Spending limits are relative to it.</summary>
    public double CheapestTilePrice => Perception.TileOffers.Select(static offer => offer.Price).DefaultIfEmpty(double.MaxValue).Min();

    /// <summary>
    /// The tile count at which the player leaves a raft. If null, the player first buys every tile and finishes every quest.
    /// </summary>
    public int? TilesPerRaft { get; init; }

    public bool IsDoneWithRaft =>
        TilesPerRaft is { } tiles ? Perception.TileCount >= tiles : Perception.IsRaftComplete && !Perception.Visitors.Any();

    /// <summary>Plays for the given game time, or until the last raft is done.</summary>
    /// <exception cref="StuckException">The player no longer makes progress.</exception>
    public void Play(double seconds)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end && !(Perception.IsOnLastRaft && IsDoneWithRaft); )
        {
            var before = (Perception.Money, Perception.TileCount, Perception.Carried.Values.Sum());
            var start = Clock.Time;
            var plan = Array.Find(plans, static plan => plan.TryRun());
            RecordActivity(plan!.Activity, Clock.Time - start, Perception.Money - before.Money);
            var madeProgress = before != (Perception.Money, Perception.TileCount, Perception.Carried.Values.Sum());
            plansWithoutProgress = madeProgress ? 0 : plansWithoutProgress + 1;
            if (plansWithoutProgress > MaxPlansWithoutProgress)
                throw new StuckException(
                    $"Stuck at {Perception.PlayerPosition} with {plan}. The screen reads:\n{Perception.Text}\n\n"
                        + $"{Perception.Routes.Draw(Perception.PlayerPosition)}\n\n{Log}"
                );
            UpdateProducedResources();
        }
    }

    private void RecordActivity(string name, double seconds, double coins)
    {
        var (time, earned) = activityTotals.GetValueOrDefault(name);
        activityTotals[name] = (time + seconds, earned + Math.Max(0, coins));
        if (Clock.Time > nextReport)
            Report();
    }

    private void UpdateProducedResources()
    {
        if (Perception.IsOnBonusIsland)
            return;
        ProducedResources = [.. Perception.Producers.Select(static source => source.Resource)];
        foreach (var resource in ProducedResources)
            Log.AddMilestone(resource);
    }

    /// <summary>Logs the time spent and the coins earned per activity since the last report.</summary>
    private void Report()
    {
        nextReport += ReportIntervalSeconds;
        var parts = activityTotals
            .OrderByDescending(static part => part.Value.Seconds)
            .Select(static part =>
                $"{part.Key} {part.Value.Seconds:0}" + (part.Value.Coins > 0 ? $" ({Currency.Format(part.Value.Coins)})" : "")
            );
        Log.Write(
            $"{Perception.TileCount} tiles, "
                + $"{Currency.Format(activityTotals.Values.Sum(static part => part.Coins) / ReportIntervalSeconds)} coins a second. "
                + $"Time (coins): {string.Join(", ", parts)}"
        );
        activityTotals.Clear();
    }
}
