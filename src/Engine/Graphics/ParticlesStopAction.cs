namespace Driftrow.Engine.Graphics;

/// <summary>What happens to an effect's object once its last particle is gone.</summary>
public enum ParticlesStopAction
{
    None,
    Deactivate,
    Release,
    Destroy,
}
