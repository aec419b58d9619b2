namespace Driftrow.Engine.Animation;

/// <summary>An animation: a pose as a function of time, with optional timed events.</summary>
public sealed class Clip(float length, Pose pose, bool loops = false)
{
    private readonly List<ClipEvent> events = [];

    /// <summary>Duration in seconds at speed 1.</summary>
    public float Length => length;

    public bool Loops => loops;

    public Pose Pose => pose;

    /// <summary>
    /// For walk cycles: maps the ground speed to the distance that one cycle covers, both in model units. When set, the clip advances by
    /// distance moved instead of by time, so that the feet don't slide.
    /// </summary>
    public Func<float, float>? Stride { get; init; }

    internal List<ClipEvent> Events => events;

    /// <summary>Adds an event at a normalised time (0 to 1) that calls every component of a type on the animator's object.</summary>
    public Clip Call<T>(float time, Action<T> call)
        where T : class
    {
        events.Add(
            new ClipEvent(
                time,
                target =>
                {
                    // By index, since a call may add components.
                    for (var i = 0; i < target.ComponentList.Count; i++)
                    {
                        if (target.ComponentList[i] is T listener and Component { IsDestroyed: false })
                            call(listener);
                    }
                }
            )
        );
        return this;
    }
}
