/*
 * Poses a fish from its age in scaled time: a tumbling fall, then hops of half a second, and a
 * shrink to nothing from 5.4 seconds on. Land handles the events at the start of a hop, while
 * UpdatePose derives the pose from age, hops and heading.
 */
namespace Driftrow.Content.Effects;

/// <summary>Animates a fish that falls onto the deck, flops about and then shrinks away.</summary>
internal sealed class FloppingFish : Component
{
    private const float FallTime = 1.2f;
    private const float FallHeight = 4.6f;
    private const float HopTime = 0.5f;
    private const float ShrinkStartTime = 5.4f;
    private const float ShrinkTime = 0.4f;

    private float age;
    private int hops = -1;
    private float heading;

    public Transform Fish { get; set; } = null!;

    public Particles Drops { get; set; } = null!;

    protected override void OnCreated() => UpdatePose();

    protected override void OnFrame()
    {
        age += Clock.Delta;
        // The whole number is the index of the current hop: 0 at age 1.2, 1 at 1.7. As hops starts
        // at -1, the first touch of the deck counts as a change too.
        if (age >= FallTime && (int)((age - FallTime) / HopTime) != hops)
            Land();
        UpdatePose();
    }

    private void Land()
    {
        Drops.Emit(hops < 0 ? 16 : 5);
        if (hops < 0)
            ExpandingRing.Add(
                Object,
                r =>
                {
                    r.Size = (0.2f, 1.1f);
                    r.Seconds = 0.4f;
                }
            );
        hops++;
        heading += Chance.Range(-70, 70);
    }

    private void UpdatePose()
    {
        var size = 1.5f * (1 - Math.Clamp((age - ShrinkStartTime) / ShrinkTime, 0, 1));
        Fish.LocalScale = new Vector3(size);
        if (age < FallTime)
        {
            var progress = age / FallTime;
            // The fish first rises a little, from 4.6 to about 4.86, and then drops to 0 exactly
            // when progress reaches 1.
            Fish.LocalPosition = new Vector3(0, FallHeight * (1 + (0.6f * progress) - (1.6f * progress * progress)), 0);
            Fish.LocalAngles = new Vector3(0, 0, 70 - (160 * progress));
            return;
        }

        var hop = (age - FallTime) / HopTime % 1;
        var side = hops % 2 == 0 ? 1 : -1;
        // The parabola peaks at mid-hop. Hop heights shrink from 0.8 by 0.12 each time and stay at
        // 0.25 from the sixth hop on.
        Fish.LocalPosition = new Vector3(0, 0.1f + (MathF.Max(0.25f, 0.8f - (hops * 0.12f)) * 4 * hop * (1 - hop)), 0);
        Fish.LocalAngles = new Vector3(80 * side * (1 - (2 * hop)), heading, 25 * MathF.Sin(hop * MathF.Tau));
    }
}
