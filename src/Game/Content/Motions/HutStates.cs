namespace Driftrow.Content.Motions;

/// <summary>The animator controllers of huts, their zones and their signs.</summary>
public static class HutStates
{
    public const string Idle = "Idle";
    public const string Pulsate = "Pulsate";

    /// <summary>The state played when goods are delivered, sold or crafted.</summary>
    public const string Work = "Work";

    private const float WorkTime = 0.45f;

    /// <summary>The controller of a house. It squashes the child named "Model".</summary>
    public static AnimatorController House { get; } = new(IdleState, new AnimatorState(Work, new Clip(WorkTime, SquashAndStretch)));

    /// <summary>The controller of a zone. It pulses the ground mark.</summary>
    public static AnimatorController Zone { get; } =
        new(
            IdleState,
            new AnimatorState(
                Pulsate,
                new Clip(1.1f, static (rig, time) => rig["Mark"].Scale(1 + (0.07f * MathF.Sin(time * MathF.Tau))), loops: true)
            )
            {
                FadeIn = 0.2f,
            }
        );

    /// <summary>The controller of a sign that bounces to attract attention.</summary>
    public static AnimatorController BouncingSign { get; } = new(new AnimatorState(Idle, new Clip(1.4f, Hop, loops: true)));

    private static AnimatorState IdleState => new(Idle, new Clip(1, static (_, _) => { }));

    private static void SquashAndStretch(Rig rig, float time) =>
        rig["Model"].Squash(1 - (0.13f * MathF.Sin(time * MathF.PI * 4) * (1 - time)));

    private static void Hop(Rig rig, float time)
    {
        var height = time < 0.6f ? MathF.Abs(MathF.Sin(time / 0.6f * MathF.Tau)) * (1 - time) : 0;
        rig["Sign"].Move(0, height * 0.45f);
    }
}
