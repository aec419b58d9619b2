namespace Driftrow.Content.Effects;

/// <summary>Takes an effect away after some seconds of real time.</summary>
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
