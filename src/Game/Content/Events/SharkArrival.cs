using Driftrow.Content.Sounds;

namespace Driftrow.Content.Events;

/// <summary>
/// Animates a shark's arrival: a fin circles beside the tile, then the shark leaps out. A hit makes it surface at once. The animation is
/// purely visual: the shark deals and takes damage from the start.
/// </summary>
internal sealed class SharkArrival : Component
{
    private const float CircleTime = 2.6f;
    private const float Laps = 2;
    private const float LeapTime = 0.45f;
    private const float LeapHeight = 1.5f;
    private const float Depth = -3.2f;
    private const float FinDepth = 0.9f;

    private static readonly Vector3 circleCenter = new(0, 0, -2.1f);
    private static readonly Vector2 circleRadii = new(1.9f, 1.05f);

    /// <summary>Tilts the fin, which would otherwise look like a line from the camera's steep angle.</summary>
    private static readonly Quaternion finTilt = Angles.ToRotation(38, 0, 0);

    private float age;
    private float leapElapsed;
    private Vector3 bodyRestPosition;

    public Transform Swimmer { get; set; } = null!;

    public Transform Body { get; set; } = null!;

    public Transform Fin { get; set; } = null!;

    /// <summary>Whether the shark has finished its leap out of the water.</summary>
    public bool HasSurfaced => leapElapsed >= LeapTime;

    protected override void OnCreated()
    {
        bodyRestPosition = Body.LocalPosition;
        Get<Health>()!.onTakeDamage.Add(_ => age = Math.Max(age, CircleTime));
        UpdatePose();
    }

    protected override void OnFrame()
    {
        if (HasSurfaced)
            return;
        var wasUnder = age < CircleTime;
        age += Clock.Delta;
        if (age >= CircleTime)
        {
            leapElapsed += Clock.Delta;
            if (wasUnder)
                BreakSurface();
        }

        UpdatePose();
    }

    private void BreakSurface()
    {
        SoundManager.PlayClip("shark-leap");
        FXManager.MakeWaterSplash(Swimmer.Position);
    }

    private void UpdatePose()
    {
        var angle = age / CircleTime * Laps * MathF.Tau;
        var (sine, cosine) = MathF.SinCos(angle);
        // The fin surfaces at the start of the circling and dives at its end.
        var sunk = FinDepth * (1 - Math.Clamp(Math.Min(age, CircleTime - age) * 3, 0, 1));
        Fin.Object.SetActive(age < CircleTime);
        Fin.LocalPosition = circleCenter + new Vector3(sine * circleRadii.X, Swimmer.LocalPosition.Y - sunk, cosine * circleRadii.Y);
        Fin.Rotation =
            finTilt * Transform.Rotation * Angles.Yaw(MathF.Atan2(cosine * circleRadii.X, -sine * circleRadii.Y) * Angles.ToDegrees);

        var leapProgress = Math.Clamp(leapElapsed / LeapTime, 0, 1);
        Body.LocalPosition =
            bodyRestPosition
            + new Vector3(0, (Depth * (1 - leapProgress) * (1 - leapProgress)) + (LeapHeight * MathF.Sin(leapProgress * MathF.PI)), 0);
    }
}
