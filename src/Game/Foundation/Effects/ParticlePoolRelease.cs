/// <summary>Returns a finished particle effect to its pool.</summary>
public sealed class ParticlePoolRelease : Component
{
    protected override void OnCreated() => Get<Particles>()?.Stopped.Add(() => ObjectPool.Release(Object));
}
