using System.Numerics;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>One thing that the player knows how to do.</summary>
internal abstract class Plan(Newcomer player)
{
    /// <summary>Units a second, as far as a player can tell.</summary>
    protected const double WalkingSpeed = 5;

    /// <summary>What it was last busy with.</summary>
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

    /// <summary>Does it once if it makes sense now, and tells whether it did.</summary>
    public abstract bool Try();

    public override string ToString() => Work;

    /// <summary>A place serves only those who come to it, not those who stay.</summary>
    protected void StepBack(Vector3 place)
    {
        var ways = Perception.Routes;
        var (spot, length) = ways.Shortest(place, 3.5f, other => Vector3.Distance(other, place) > 2.2f);
        if (!float.IsInfinity(length))
            Controls.Walk(ways.To(spot));
    }
}
