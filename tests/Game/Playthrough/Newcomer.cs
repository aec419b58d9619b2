using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Tests.Playthrough.Plans;

namespace Driftrow.Tests.Playthrough;

/// <summary>Somebody who plays the game by what is seen and written, one errand after the other.</summary>
internal sealed class Newcomer
{
    /// <summary>So many errands in a row without any effect, and the player gives up.</summary>
    private const int LastStraw = 25;

    private const double ReportTime = 1200;

    private readonly Plan[] plans;
    private readonly Dictionary<string, (double Seconds, double Coins)> work = [];
    private int idle;
    private double nextReport = ReportTime;

    public Newcomer(HeadlessApp app, Action<string> told)
    {
        Eyes = new Eyes(app);
        Hands = new Hands(app, Eyes);
        Diary = new Diary(told);
        Catalogue = new Catalogue(this);
        plans = [new AnswerScreens(this), new GatherTreasure(this), new FightShark(this), new MeetVisitors(this), new TakeChances(this), new SailOn(this), new VisitHuts(this), new BuyGround(this), new Earn(this), new LookAround(this)];
    }

    public Eyes Eyes { get; }

    public Hands Hands { get; }

    public Diary Diary { get; }

    public Prices Prices { get; } = new();

    public Catalogue Catalogue { get; }

    public Mood Mood { get; } = new();

    /// <summary>What can be harvested.</summary>
    public HashSet<string> Sources { get; private set; } = [];

    /// <summary>What the cheapest tile costs: the yardstick for everything else.</summary>
    public double NextGoal => Eyes.Offers.Select(static offer => offer.Price).DefaultIfEmpty(double.MaxValue).Min();

    /// <summary>Plays so many seconds of game time.</summary>
    /// <exception cref="StuckException">Nothing helps any more.</exception>
    public void Play(double seconds)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end;)
        {
            var before = (Eyes.Money, Eyes.Tiles, Eyes.Carried.Values.Sum());
            var start = Clock.Time;
            var plan = Array.Find(plans, static plan => plan.Try());
            Count(plan!.Work, Clock.Time - start, Eyes.Money - before.Money);
            var isBetter = before != (Eyes.Money, Eyes.Tiles, Eyes.Carried.Values.Sum());
            idle = isBetter ? 0 : idle + 1;
            if (idle > LastStraw) throw new StuckException($"Stuck at {Eyes.Me} with {plan}. The screen reads:\n{Eyes.Text}\n\n{Eyes.Ways.Draw(Eyes.Me)}\n\n{Diary}");
            Notice();
        }
    }

    private void Count(string name, double seconds, double coins)
    {
        var (time, earned) = work.GetValueOrDefault(name);
        work[name] = (time + seconds, earned + Math.Max(0, coins));
        if (Clock.Time > nextReport) Report();
    }

    private void Notice()
    {
        if (Eyes.IsAway) return;
        Sources = [.. Eyes.Sources.Select(static source => source.Resource)];
        foreach (var resource in Sources) Diary.Note(resource);
    }

    /// <summary>What took how many seconds, and what it brought at once.</summary>
    private void Report()
    {
        nextReport += ReportTime;
        var parts = work.OrderByDescending(static part => part.Value.Seconds).Select(static part => $"{part.Key} {part.Value.Seconds:0}" + (part.Value.Coins > 0 ? $" ({Currency.Format(part.Value.Coins)})" : ""));
        Diary.Write($"{Eyes.Tiles} tiles, {Currency.Format(work.Values.Sum(static part => part.Coins) / ReportTime)} coins a second. Time (coins): {string.Join(", ", parts)}");
        work.Clear();
    }
}
