using System.Numerics;
using Driftrow.Engine;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Talks to whoever has a favour to ask, brings what was asked for, and picks up what was lost.</summary>
internal sealed class MeetVisitors(Newcomer player) : Plan(player)
{
    /// <summary>Seconds that a talk takes at the most.</summary>
    private const double LongestTalk = 20;

    /// <summary>Seconds until the player tries again where it did not work.</summary>
    private const double Sulking = 120;

    private readonly Dictionary<Vector3, double> missed = [];

    public override bool Try() => Eyes.Visitors.ToList() is { Count: > 0 } visitors && (visitors.Exists(Meet) || Eyes.Finds.Any(PickUp));

    private bool Meet(Visitor visitor)
    {
        var goods = visitor.Wish is { } wish ? Eyes.Carried.GetValueOrDefault(wish) : 0;
        if ((visitor.Mood == VisitorMood.Waits && goods == 0) || !GoTo(visitor.Place, 0.4f)) return false;
        Work = $"Talk about {visitor.Quest}";
        Diary.Note($"{visitor.Quest}: {visitor.Mood}");
        var isHeard = Hands.WaitUntil(() => Eyes.OpenScreen != null || !Eyes.Visitors.Contains(visitor) || (goods > 0 && !Eyes.Carried.ContainsKey(visitor.Wish!)), LongestTalk);
        if (!isHeard) missed[visitor.Place] = Clock.Time + Sulking;
        if (Eyes.OpenScreen == null) StepBack(visitor.Place);
        return true;
    }

    private bool PickUp(Vector3 find)
    {
        if (!GoTo(find, 1)) return false;
        Work = "Search";
        if (!Hands.WaitUntil(() => !Eyes.Finds.Contains(find), 0.5)) missed[find] = Clock.Time + Sulking;
        return true;
    }

    private bool GoTo(Vector3 place, float near)
    {
        if (Clock.Time < missed.GetValueOrDefault(place)) return false;
        var ways = Eyes.Ways;
        var (spot, length) = ways.Shortest(place, near);
        if (!float.IsInfinity(length) && Hands.Walk(ways.To(spot))) return true;
        missed[place] = Clock.Time + Sulking;
        return false;
    }
}
