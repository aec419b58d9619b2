using System.Collections;

namespace Driftrow.Engine;

/// <summary>
/// A behaviour of a <see cref="SceneObject"/>. The loop calls only the callbacks that a subclass overrides. The callbacks are not public,
/// so that inspectors, which list public members, leave them out.
/// </summary>
public abstract class Component : EngineObject
{
    private SceneObject? owner;
    private bool enabled = true;

    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} was made without a scene object.");

    public Transform Transform => Object.Transform;

    /// <summary>Whether the component is enabled. It receives callbacks only while its object is active too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (owner != null)
                Activation.Refresh(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && owner is { IsActive: true } && !IsDestroyed;

    public bool HasStarted => State.IsStarted;

    internal ComponentState State { get; } = new();

    /// <summary>The callbacks that the component's type overrides.</summary>
    internal CallbackKinds Callbacks { get; private set; }

    /// <summary>Whether the component was enabled before this frame and may therefore receive frame and contact callbacks.</summary>
    internal bool CanReceiveCallbacks(long frame) => State.IsEnabled && State.EnabledSinceFrame < frame && !IsDestroyed;

    internal void Attach(SceneObject target)
    {
        owner = target;
        Callbacks = CallbackKindsCache.For(GetType());
    }

    public T? Get<T>()
        where T : class => Object.Get<T>();

    public T? GetInParents<T>()
        where T : class => Object.GetInParents<T>();

    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class => Object.GetInChildren<T>(includeInactive);

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class => Object.GetAllInChildren<T>(includeInactive);

    /// <summary>Starts a routine and runs it to its first yield. It stops when the object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps) => Host.Current.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Host.Current.Routines.StopAll(this);

    public override string ToString() => owner == null ? GetType().Name : $"{owner.Name} ({GetType().Name})";

    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnPhysicsStep() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    protected internal virtual void OnContactEnter(Contact contact) { }

    protected internal virtual void OnContactStay(Contact contact) { }

    protected internal virtual void OnContactLeave(Contact contact) { }

    protected internal virtual void OnAppPause(bool paused) { }

    protected internal virtual void OnAppFocus(bool focused) { }

    protected internal virtual void OnAppQuit() { }
}
