using System.Numerics;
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
    private readonly Dictionary<string, double> spent = [];
    private int idle;
    private double nextReport = ReportTime;

    public Newcomer(HeadlessApp app, Action<string> told)
    {
        Eyes = new Eyes(app);
        Hands = new Hands(app, Eyes);
        Diary = new Diary(told);
        plans = [new AnswerScreens(this), new BuyGround(this), new VisitHuts(this), new Earn(this), new LookAround(this)];
    }

    public Eyes Eyes { get; }

    public Hands Hands { get; }

    public Diary Diary { get; }

    public Prices Prices { get; } = new();

    /// <summary>What the player saves for, and where it is sold.</summary>
    public (Vector3 Door, double Price)? Wish { get; set; }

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
            spent[plan!.Work] = spent.GetValueOrDefault(plan.Work) + Clock.Time - start;
            if (Clock.Time > nextReport) Report();
            var isBetter = before != (Eyes.Money, Eyes.Tiles, Eyes.Carried.Values.Sum());
            idle = isBetter ? 0 : idle + 1;
            if (idle > LastStraw) throw new StuckException($"Stuck at {Eyes.Me} with {plan}. The screen reads:\n{Eyes.Text}\n\n{Eyes.Ways.Draw(Eyes.Me)}\n\n{Diary}");
            Notice();
        }
    }

    private void Notice()
    {
        foreach (var source in Eyes.Sources) Diary.Note(source.Resource);
    }

    /// <summary>What took how many seconds.</summary>
    private void Report()
    {
        nextReport += ReportTime;
        Diary.Write($"{Eyes.Tiles} tiles, {Currency.Format(Eyes.Money)} coins. Seconds: {string.Join(", ", spent.OrderByDescending(static errand => errand.Value).Select(static errand => $"{errand.Key} {errand.Value:0}"))}");
        spent.Clear();
    }
}
