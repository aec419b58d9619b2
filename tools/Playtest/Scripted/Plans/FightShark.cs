/*
 * Walks to a cell within AttackDistance of the shark, then waits up to 20 seconds without sending
 * any attack input.
 */
namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Stands next to a shark until it is defeated.</summary>
internal sealed class FightShark(ScriptedPlayer player) : Plan(player)
{
    private const float AttackDistance = 1.6f;

    public override bool TryRun()
    {
        if (Perception.Shark is not { } shark)
            return false;
        var routes = Perception.Routes;
        var (cell, length) = routes.FindShortest(shark, AttackDistance);
        if (float.IsInfinity(length) || !Controls.Walk(routes.PathTo(cell)))
            return false;
        // The result is ignored, so the plan counts as run even on a timeout.
        Controls.WaitUntil(() => Perception.Shark == null, 20);
        return true;
    }
}
