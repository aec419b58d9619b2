using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Does quests: talks to visitors, delivers requested goods and picks up quest items.</summary>
internal sealed class MeetVisitors(Newcomer player) : Plan(player)
{
    /// <summary>Longest wait for a dialogue to end.</summary>
    private const double LongestTalk = 20;

    private readonly RetryBackoff grudges = new();

    public override bool Try() =>
        Perception.Visitors.ToList() is { Count: > 0 } visitors && (visitors.Exists(Meet) || Perception.Finds.Any(PickUp));

    private bool Meet(Visitor visitor)
    {
        var goods = visitor.Wish is { } wish ? Perception.Carried.GetValueOrDefault(wish) : 0;
        if ((visitor.Mood == VisitorState.Waits && goods == 0) || !GoTo(visitor.Place, 0.4f))
            return false;
        Work = $"Talk about {visitor.Quest}";
        Diary.Note($"{visitor.Quest}: {visitor.Mood}");
        var isHeard = Controls.WaitUntil(
            () =>
                Perception.OpenScreen != null
                || !Perception.Visitors.Contains(visitor)
                || (goods > 0 && !Perception.Carried.ContainsKey(visitor.Wish!)),
            LongestTalk
        );
        if (!isHeard)
            grudges.Add(visitor.Place);
        if (Perception.OpenScreen == null)
            StepBack(visitor.Place);
        return true;
    }

    private bool PickUp(Vector3 find)
    {
        if (!GoTo(find, 1))
            return false;
        Work = "Search";
        if (!Controls.WaitUntil(() => !Perception.Finds.Contains(find), 0.5))
            grudges.Add(find);
        return true;
    }

    private bool GoTo(Vector3 place, float near)
    {
        if (grudges.Has(place))
            return false;
        var ways = Perception.Routes;
        var (spot, length) = ways.Shortest(place, near);
        if (!float.IsInfinity(length) && Controls.Walk(ways.To(spot)))
            return true;
        grudges.Add(place);
        return false;
    }
}
