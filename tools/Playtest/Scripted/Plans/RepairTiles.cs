namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Repairs broken tiles when only quests are left to do on the raft, because a broken tile hides its quest items.</summary>
internal sealed class RepairTiles(ScriptedPlayer player) : Plan(player)
{
    private const double RepairTimeoutSeconds = 30;

    private readonly RetryBackoff backoff = new();

    public override bool TryRun()
    {
        if (!Perception.IsRaftComplete || !Perception.Visitors.Any())
            return false;
        if (Perception.BrokenTiles.Where(tile => !backoff.IsBlocked(tile)).ToList() is not [var broken, ..])
            return false;
        backoff.Add(broken);
        var routes = Perception.Routes;
        var (cell, length) = routes.FindShortest(broken, 0.5f);
        if (float.IsInfinity(length) || !Controls.Walk(routes.PathTo(cell)))
            return false;
        if (Controls.WaitUntil(() => !Perception.BrokenTiles.Contains(broken), RepairTimeoutSeconds))
            Log.AddMilestone($"repaired the tile at {broken}");
        return true;
    }
}
