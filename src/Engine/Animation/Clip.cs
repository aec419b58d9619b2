namespace Driftrow.Engine.Animation;

/// <summary>A movement as a function of time, with calls on its way.</summary>
public sealed class Clip(float length, Pose pose, bool loops = false)
{
    private readonly List<ClipEvent> events = [];

    /// <summary>Seconds at speed 1.</summary>
    public float Length => length;

    public bool Loops => loops;

    public Pose Pose => pose;

    /// <summary>
    /// For walking: the way one round of the clip covers at a speed, both in the model's own units. The clip then follows
    /// the way the model really goes, so that feet that stand do not slide.
    /// </summary>
    public Func<float, float>? Stride { get; init; }

    internal List<ClipEvent> Events => events;

    /// <summary>Calls every component of a type on the animator's object whenever the clip passes a time from 0 to 1.</summary>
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
