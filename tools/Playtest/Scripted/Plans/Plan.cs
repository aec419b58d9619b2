using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>One behaviour of the scripted player, such as buying a tile.</summary>
internal abstract class Plan(Newcomer player)
{
    /// <summary>Estimated walking speed in world units per second.</summary>
    protected const double WalkingSpeed = 5;

    /// <summary>The name of the plan's latest activity, for reports.</summary>
    public string Work
    {
        get => field ?? GetType().Name;
        protected set;
    }

    protected Perception Perception => player.Perception;

    protected Controls Controls => player.Controls;

    protected ProgressLog Diary => player.Log;

    protected Prices Prices => player.Prices;

    protected ShopMemory Catalogue => player.Shops;

    protected ActivityCooldowns Mood => player.Cooldowns;

    protected bool IsDoneWithRaft => player.IsDoneWithRaft;

    /// <summary>Runs the plan once if it applies now. Returns whether it ran.</summary>
    public abstract bool Try();

    public override string ToString() => Work;

    /// <summary>Walks out of a trigger, so that it fires again on the next entry.</summary>
    protected void StepBack(Vector3 place)
    {
        var ways = Perception.Routes;
        var (spot, length) = ways.Shortest(place, 3.5f, other => Vector3.Distance(other, place) > 2.2f);
        if (!float.IsInfinity(length))
            Controls.Walk(ways.To(spot));
    }
}
