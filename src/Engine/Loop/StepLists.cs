/*
 * Sorts each enabled component into up to four StepList instances, one for each phase callback
 * that it overrides, so that a phase visits only components with something to run. Activation
 * calls Add on enabling and Remove on disabling. The Run methods pass the clock's frame on, by
 * which StepList skips components that are not due yet. A component with OnStarted and OnFrame
 * sits in two lists at first, and only in the frame list once OnStarted was called.
 */
namespace Driftrow.Engine;

/// <summary>The components that take part in each phase of a frame, in the order they were enabled.</summary>
internal sealed class StepLists(FrameClock clock)
{
    private readonly StepList started = new();
    private readonly StepList physics = new();
    private readonly StepList frame = new();
    private readonly StepList late = new();

    public void Add(Component component)
    {
        var kinds = component.Callbacks;
        // A component that is disabled and enabled again after its OnStarted ran must not be
        // queued for it twice.
        if ((kinds & CallbackKinds.Started) != 0 && !component.State.IsStarted)
            started.Add(component);
        if ((kinds & CallbackKinds.Physics) != 0)
            physics.Add(component);
        if ((kinds & CallbackKinds.Frame) != 0)
            frame.Add(component);
        if ((kinds & CallbackKinds.LateFrame) != 0)
            late.Add(component);
    }

    public void Remove(Component component)
    {
        var kinds = component.Callbacks;
        if ((kinds & CallbackKinds.Started) != 0 && !component.State.IsStarted)
            started.Remove(component);
        if ((kinds & CallbackKinds.Physics) != 0)
            physics.Remove(component);
        if ((kinds & CallbackKinds.Frame) != 0)
            frame.Remove(component);
        if ((kinds & CallbackKinds.LateFrame) != 0)
            late.Remove(component);
    }

    /// <summary>Calls <see cref="Component.OnStarted"/> where it is due. Components enabled meanwhile wait for the next frame.</summary>
    public void RunStarted() =>
        started.Run(
            clock.Frame,
            static component =>
            {
                // Set before the callback, so that a component which switches itself off and on
                // inside OnStarted is not queued again.
                component.State.IsStarted = true;
                component.OnStarted();
            },
            once: true
        );

    public void RunPhysics() => physics.Run(clock.Frame, static component => component.OnPhysicsStep());

    public void RunFrame() => frame.Run(clock.Frame, static component => component.OnFrame());

    public void RunLate() => late.Run(clock.Frame, static component => component.OnLateFrame());
}
