namespace Driftrow.Content.Effects;

/// <summary>Destroys its object after a number of seconds of real time.</summary>
internal sealed class DestroyAfter : Component
{
    private float age;

    public float Seconds { get; set; }

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        if (age >= Seconds)
            Engine.Scenes.Destroy(Object);
    }
}
