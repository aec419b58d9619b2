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

    protected Catalogue Catalogue => player.Catalogue;

    protected Mood Mood => player.Mood;

    /// <summary>Does it once if it makes sense now, and tells whether it did.</summary>
    public abstract bool Try();

    public override string ToString() => Work;

    /// <summary>A place serves only those who come to it, not those who stay.</summary>
    protected void StepBack(Vector3 place)
    {
        var ways = Eyes.Ways;
        var (spot, length) = ways.Shortest(place, 3.5f, other => Vector3.Distance(other, place) > 2.2f);
        if (!float.IsInfinity(length)) Hands.Walk(ways.To(spot));
    }
}
