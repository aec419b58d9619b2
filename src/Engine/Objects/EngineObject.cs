namespace Driftrow.Engine;

/// <summary>Whatever a scene can destroy. Ask <see cref="Lifetime.IsAlive"/> before using a kept reference.</summary>
public abstract class EngineObject
{
    /// <summary>Set by the call that destroys the object, although its last steps run at the end of the frame.</summary>
    internal bool IsDestroyed { get; set; }
}
