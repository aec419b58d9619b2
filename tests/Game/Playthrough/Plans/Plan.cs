using System.Numerics;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>One thing that the player knows how to do.</summary>
internal abstract class Plan(Newcomer player)
{
    /// <summary>Units a second, as far as a player can tell.</summary>
    protected const double WalkingSpeed = 5;

    /// <summary>What it was last busy with.</summary>
    public string Work { get => field ?? GetType().Name; protected set; }

    protected Eyes Eyes => player.Eyes;

    protected Hands Hands => player.Hands;

    protected Diary Diary => player.Diary;

    protected Prices Prices => player.Prices;

    protected double NextGoal => player.NextGoal;

    protected (Vector3 Door, double Price)? Wish
    {
        get => player.Wish;
        set => player.Wish = value;
    }

    /// <summary>Does it once if it makes sense now, and tells whether it did.</summary>
    public abstract bool Try();

    public override string ToString() => Work;
}
