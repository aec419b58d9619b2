/*
 * Defines the one animator controller for the animals, with two layers. The Body layer holds the
 * full movements and declares no transitions, so its states have to be requested by the names
 * below. The Arms layer lies over it and switches between Free and Carry by the parameter
 * IsCarrying. LoopState makes plain loops, while WorkState adds the events that tell an
 * IAnimationListener when a blow lands and when a pass is over.
 */
using Driftrow.Content.MiniGames.NetThrow;

namespace Driftrow.Content.Models.Animals;

/// <summary>The animator states that all animals share.</summary>
public static class AnimalStates
{
    public const string Idle = "Idle";
    public const string HelperIdle = "Idle A";
    public const string Walk = "Walk";
    public const string Chop = "Chop";
    public const string Net = "Net";
    public const string Scythe = "Scythe";
    public const string Pick = "Pick";
    public const string Attack = "Attack";
    public const string Repair = "Repair";
    public const string Deposit = "Deposit";
    public const string Victory = "Victory";
    public const string Wave = "Wave";
    public const string Sleep = "Sleep";
    public const string Munch = "Munch/Peck";

    /// <summary>
    /// The name serves flying birds and swimming animals alike, since both use one pose. The text
    /// is the state's key, so the constant should be used instead of a literal.
    /// </summary>
    public const string Swim = "Swim/Fly";
    public const string Shake = "Tree Shake";
    public const string Bounce = "Bounce";

    /// <summary>The animator parameter that holds the arms forward on top of any other animation.</summary>
    public const string IsCarrying = "Carrying";

    private const float FadeSeconds = 0.15f;

    /// <summary>
    /// Created once and handed to each Animator that AnimalModel builds, so it must not hold
    /// anything that belongs to a single animal. The pose of Free is empty on purpose: it leaves
    /// the arms as the Body layer posed them.
    /// </summary>
    public static AnimatorController Controller { get; } =
        new(
            new AnimatorLayer(
                "Body",
                [
                    LoopState(Idle, 2.2f, AnimalMoves.Idle),
                    LoopState(HelperIdle, 2.2f, AnimalMoves.Idle),
                    new AnimatorState(Walk, new Clip(1, Gait.Walk, loops: true) { Stride = Gait.Stride }) { FadeIn = FadeSeconds },
                    WorkState(Chop, length: 0.85f, hit: 0.54f, AnimalMoves.Chop),
                    WorkState(Net, length: 1.1f, hit: 0.62f, AnimalMoves.Net),
                    WorkState(Scythe, length: 0.9f, hit: 0.5f, AnimalMoves.Scythe),
                    WorkState(Pick, length: 0.8f, hit: 0.45f, AnimalMoves.Pick),
                    WorkState(Attack, length: 0.75f, hit: 0.45f, AnimalMoves.Attack),
                    WorkState(Repair, length: 0.6f, hit: 0.5f, AnimalMoves.Repair),
                    WorkState(Deposit, length: 0.6f, hit: 0.5f, AnimalMoves.Deposit),
                    WorkState(Munch, length: 0.9f, hit: 0.45f, AnimalMoves.Munch),
                    LoopState(Shake, 0.5f, AnimalMoves.Shake),
                    WorkState(Bounce, length: 0.6f, hit: 0.7f, AnimalMoves.Bounce),
                    LoopState(Victory, 0.9f, AnimalMoves.Victory),
                    LoopState(Wave, 0.85f, AnimalMoves.Greet),
                    LoopState(Sleep, 3, AnimalMoves.Sleep),
                    LoopState(Swim, 0.7f, AnimalMoves.Swim),
                    .. MiniGames.SeaGameClips.States,
                ]
            ),
            new AnimatorLayer(
                "Arms",
                [LoopState("Free", 1, static (_, _) => { }), LoopState("Carry", 1, AnimalMoves.Carry), .. NetThrowAnimations.States]
            )
            {
                // The two conditions are exact opposites, so the arms follow the parameter in both
                // directions and can't get stuck in one state.
                Transitions =
                [
                    new("Free", "Carry", Condition.Is(IsCarrying)) { Fade = FadeSeconds },
                    new("Carry", "Free", Condition.IsNot(IsCarrying)) { Fade = FadeSeconds },
                    .. NetThrowAnimations.Transitions,
                ],
            }
        );

    private static AnimatorState LoopState(string name, float length, Pose pose) =>
        new(name, new Clip(length, pose, loops: true)) { FadeIn = FadeSeconds };

    /// <param name="hit">The normalised time (0 to 1) at which the hit event fires.</param>
    private static AnimatorState WorkState(string name, float length, float hit, Pose pose)
    {
        // The hit is a share of the length, not a number of seconds: Chop strikes at 0.54 of 0.85
        // seconds, about 0.46 seconds in. OnAnimationFinished comes at 1, the end of a pass, so a
        // hit has to be below 1 to come before it.
        var clip = new Clip(length, pose, loops: true)
            .Call<IAnimationListener>(hit, l => l.OnAnimationHit())
            .Call<IAnimationListener>(1, l => l.OnAnimationFinished());
        // The fade is about half of FadeSeconds, because a long one would blur the wind-up of
        // clips that last less than a second or so.
        return new AnimatorState(name, clip) { FadeIn = 0.08f };
    }
}
