/// <summary>Gives a finished particle effect back to its pool.</summary>
public sealed class ParticlePoolRelease : Component
{
    protected override void OnCreated() => Get<Particles>()?.Stopped.Add(() => ObjectPool.Release(Object));
}
