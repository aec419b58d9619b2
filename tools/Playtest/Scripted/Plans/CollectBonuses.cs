/*
 * Makes a short detour to the closest bonus and leaves the screen that it opens to a later plan.
 */
namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Walks to a nearby golden tool or loot bird, if the video cooldown has passed.</summary>
internal sealed class CollectBonuses(ScriptedPlayer player) : Plan(player)
{
    private const float MaxPathLength = 10;

    public override bool TryRun()
    {
        if (!Cooldowns.IsReady(OptionalActivity.RewardedVideo))
            return false;
        var routes = Perception.Routes;
        // With no bonuses, the infinite default length fails the check below, so cell -1 never
        // reaches PathTo.
        var (cell, length) = Perception
            .Bonuses.Select(bonus => routes.FindShortest(bonus, 0.5f))
            .DefaultIfEmpty((Cell: -1, Length: float.PositiveInfinity))
            .MinBy(static route => route.Length);
        if (length > MaxPathLength || !Controls.Walk(routes.PathTo(cell)))
            return false;
        // The walk counts as done even if no screen appears.
        Controls.WaitUntil(() => Perception.OpenScreen != null, 1.5);
        return true;
    }
}
