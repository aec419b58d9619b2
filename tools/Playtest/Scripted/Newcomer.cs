using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest.Scripted.Plans;

namespace Driftrow.Playtest.Scripted;

/// <summary>
/// Plays the game like a new player, using only what is on screen. Repeatedly runs the first <see cref="Plan"/> that applies.
/// </summary>
internal sealed class Newcomer
{
    /// <summary>Plans in a row that may have no effect before the player counts as stuck.</summary>
    private const int MaxIdleErrands = 25;

    private const double ReportTime = 1200;

    private readonly Plan[] plans;
    private readonly Dictionary<string, (double Seconds, double Coins)> work = [];
    private int idle;
    private double nextReport = ReportTime;

    public Newcomer(HeadlessApp app, Action<string> told)
    {
        Perception = new Perception(app);
        Controls = new Controls(app, Perception);
        Log = new ProgressLog(told);
        Shops = new ShopMemory(this);
        plans =
        [
            new AnswerScreens(this),
            new GatherTreasure(this),
            new FightShark(this),
            new MeetVisitors(this),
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

    public Controls Controls { get; }

    public ProgressLog Log { get; }

    public Prices Prices { get; } = new();

    public ShopMemory Shops { get; }

    public ActivityCooldowns Cooldowns { get; } = new();

    /// <summary>The resources that the raft produces.</summary>
    public HashSet<string> Sources { get; private set; } = [];

    /// <summary>The price of the cheapest tile. Spending limits are relative to it.</summary>
    public double NextGoal => Perception.Offers.Select(static offer => offer.Price).DefaultIfEmpty(double.MaxValue).Min();

    /// <summary>
    /// The tile count at which the player leaves a raft. If null, the player first buys every tile and finishes every quest.
    /// </summary>
    public int? TilesPerRaft { get; init; }

    public bool IsDoneWithRaft =>
        TilesPerRaft is { } tiles ? Perception.Tiles >= tiles : Perception.IsRaftComplete && !Perception.Visitors.Any();

    /// <summary>Plays for the given game time, or until the last raft is done.</summary>
    /// <exception cref="StuckException">The player no longer makes progress.</exception>
    public void Play(double seconds)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end && !(Perception.IsOnLastRaft && IsDoneWithRaft); )
        {
            var before = (Perception.Money, Perception.Tiles, Perception.Carried.Values.Sum());
            var start = Clock.Time;
            var plan = Array.Find(plans, static plan => plan.Try());
            Count(plan!.Work, Clock.Time - start, Perception.Money - before.Money);
            var isBetter = before != (Perception.Money, Perception.Tiles, Perception.Carried.Values.Sum());
            idle = isBetter ? 0 : idle + 1;
            if (idle > MaxIdleErrands)
                throw new StuckException(
                    $"Stuck at {Perception.PlayerPosition} with {plan}. The screen reads:\n{Perception.Text}\n\n"
                        + $"{Perception.Routes.Draw(Perception.PlayerPosition)}\n\n{Log}"
                );
            Notice();
        }
    }

    private void Count(string name, double seconds, double coins)
    {
        var (time, earned) = work.GetValueOrDefault(name);
        work[name] = (time + seconds, earned + Math.Max(0, coins));
        if (Clock.Time > nextReport)
            Report();
    }

    private void Notice()
    {
        if (Perception.IsAway)
            return;
        Sources = [.. Perception.Sources.Select(static source => source.Resource)];
        foreach (var resource in Sources)
            Log.Note(resource);
    }

    /// <summary>Logs the time spent and the coins earned per activity since the last report.</summary>
    private void Report()
    {
        nextReport += ReportTime;
        var parts = work.OrderByDescending(static part => part.Value.Seconds)
            .Select(static part =>
                $"{part.Key} {part.Value.Seconds:0}" + (part.Value.Coins > 0 ? $" ({Currency.Format(part.Value.Coins)})" : "")
            );
        Log.Write(
            $"{Perception.Tiles} tiles, {Currency.Format(work.Values.Sum(static part => part.Coins) / ReportTime)} coins a second. "
                + $"Time (coins): {string.Join(", ", parts)}"
        );
        work.Clear();
    }
}
