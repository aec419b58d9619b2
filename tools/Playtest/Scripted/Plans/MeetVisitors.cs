/*
 * Each run serves one visitor or, if none can be served, one quest item. Both go through GoTo,
 * which shares one backoff keyed by position, so targets that were unreachable or did not respond
 * are passed over for a while and others get a turn.
 */
using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Does quests: talks to visitors, delivers requested goods and picks up quest items.</summary>
internal sealed class MeetVisitors(ScriptedPlayer player) : Plan(player)
{
    /// <summary>Longest wait for a dialogue to end.</summary>
    private const double DialogueTimeoutSeconds = 20;

    private readonly RetryBackoff backoff = new();

    /// <summary>
    /// Items are searched for only while at least one visitor is present.
    /// </summary>
    public override bool TryRun() =>
        Perception.Visitors.ToList() is { Count: > 0 } visitors && (visitors.Exists(Meet) || Perception.QuestItems.Any(PickUp));

    private bool Meet(VisitorInfo visitor)
    {
        // Goods are 0 when nothing is requested or none is carried; an InProgress visitor is then
        // skipped without walking there.
        var goods = visitor.RequestedResource is { } resource ? Perception.Carried.GetValueOrDefault(resource) : 0;
        if ((visitor.State == VisitorState.InProgress && goods == 0) || !GoTo(visitor.Position, 0.4f))
            return false;
        Activity = $"Talk about {visitor.Quest}";
        Log.AddMilestone($"{visitor.Quest}: {visitor.State}");
        // Ends on a screen, a change in the visitor's entry, or the carried goods running out.
        var visitorResponded = Controls.WaitUntil(
            () =>
                Perception.OpenScreen != null
                || !Perception.Visitors.Contains(visitor)
                || (goods > 0 && !Perception.Carried.ContainsKey(visitor.RequestedResource!)),
            DialogueTimeoutSeconds
        );
        if (!visitorResponded)
            backoff.Add(visitor.Position);
        // With a screen open the player stays put, leaving it to HandleScreens.
        if (Perception.OpenScreen == null)
            StepAwayFrom(visitor.Position);
        return true;
    }

    private bool PickUp(Vector3 item)
    {
        if (!GoTo(item, 1))
            return false;
        Activity = "Search";
        if (Controls.WaitUntil(() => !Perception.QuestItems.Contains(item), 0.5))
            return true;

        // The route can end just outside the item's trigger.
        Controls.Walk([item]);
        // An item still listed is blocked, yet the attempt counts as a run.
        if (Perception.QuestItems.Contains(item))
            backoff.Add(item);
        return true;
    }

    private bool GoTo(Vector3 position, float radius)
    {
        if (backoff.IsBlocked(position))
            return false;
        var routes = Perception.Routes;
        var (cell, length) = routes.FindShortest(position, radius);
        // An infinite length means no route, so PathTo is not called.
        if (!float.IsInfinity(length) && Controls.Walk(routes.PathTo(cell)))
            return true;
        backoff.Add(position);
        return false;
    }
}
