namespace Driftrow.Engine;

/// <summary>Base class of destroyable objects. Check <see cref="Lifetime.IsAlive"/> before using a stored reference.</summary>
public abstract class EngineObject
{
    /// <summary>Set as soon as the object is destroyed, although OnDisabled and OnDestroyed run at the end of the frame.</summary>
    internal bool IsDestroyed { get; set; }
}
