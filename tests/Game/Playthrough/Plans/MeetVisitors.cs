/*
 * Tries each visitor until one can be met, and looks for lost things only if none can; with nobody
 * visiting, they are not sought at all. Both go through GoTo, where a grudge against a place keeps
 * later tries away from it.
 */
using System.Numerics;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Talks to whoever has a favour to ask, brings what was asked for, and picks up what was lost.</summary>
internal sealed class MeetVisitors(Newcomer player) : Plan(player)
{
    /// <summary>Seconds that a talk takes at the most.</summary>
    private const double LongestTalk = 20;

    private readonly Grudges grudges = new();

    public override bool Try() => Eyes.Visitors.ToList() is { Count: > 0 } visitors && (visitors.Exists(Meet) || Eyes.Finds.Any(PickUp));

    private bool Meet(Visitor visitor)
    {
        var goods = visitor.Wish is { } wish ? Eyes.Carried.GetValueOrDefault(wish) : 0;
        // Whoever waits for goods is passed over while the player carries none of them.
        if ((visitor.Mood == VisitorMood.Waits && goods == 0) || !GoTo(visitor.Place, 0.4f)) return false;
        Work = $"Talk about {visitor.Quest}";
        Diary.Note($"{visitor.Quest}: {visitor.Mood}");
        // Visitor is a record compared by its values, so a changed mood also ends the wait, as
        // does handing over the last of the goods.
        var isHeard = Hands.WaitUntil(() => Eyes.OpenScreen != null || !Eyes.Visitors.Contains(visitor) || (goods > 0 && !Eyes.Carried.ContainsKey(visitor.Wish!)), LongestTalk);
        if (!isHeard) grudges.Bear(visitor.Place);
        if (Eyes.OpenScreen == null) StepBack(visitor.Place);
        return true;
    }

    private bool PickUp(Vector3 find)
    {
        if (!GoTo(find, 1)) return false;
        Work = "Search";
        if (!Hands.WaitUntil(() => !Eyes.Finds.Contains(find), 0.5)) grudges.Bear(find);
        return true;
    }

    private bool GoTo(Vector3 place, float near)
    {
        if (grudges.Has(place)) return false;
        var ways = Eyes.Ways;
        var (spot, length) = ways.Shortest(place, near);
        if (!float.IsInfinity(length) && Hands.Walk(ways.To(spot))) return true;
        grudges.Bear(place);
        return false;
    }
}
