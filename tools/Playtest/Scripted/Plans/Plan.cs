using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>One behaviour of the scripted player, such as buying a tile.</summary>
internal abstract class Plan(ScriptedPlayer player)
{
    /// <summary>Estimated walking speed in world units per second.</summary>
    protected const double WalkingSpeed = 5;

    /// <summary>The name of the plan's latest activity, for reports.</summary>
    public string Activity
    {
        get => field ?? GetType().Name;
        protected set;
    }

    protected Perception Perception => player.Perception;

    protected PlayerControls Controls => player.Controls;

    protected ProgressLog Log => player.Log;

    protected PriceMemory Prices => player.Prices;

    protected ShopMemory Shops => player.Shops;

    protected ActivityCooldowns Cooldowns => player.Cooldowns;

    protected bool IsDoneWithRaft => player.IsDoneWithRaft;

    /// <summary>Runs the plan once if it applies now. Returns whether it ran.</summary>
    public abstract bool TryRun();

    public override string ToString() => Activity;

    /// <summary>Walks out of a trigger, so that it fires again on the next entry.</summary>
    protected void StepAwayFrom(Vector3 position)
    {
        var routes = Perception.Routes;
        var (cell, length) = routes.FindShortest(position, 3.5f, other => Vector3.Distance(other, position) > 2.2f);
        if (!float.IsInfinity(length))
            Controls.Walk(routes.PathTo(cell));
    }
}
