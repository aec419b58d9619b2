/// <summary>Gives a finished particle effect back to its pool.</summary>
public sealed class ParticlePoolRelease : Component
{
    // TODO
}
