namespace Driftrow.Engine;

public sealed partial class Host
{
    /// <summary>The maximum number of steps per rendered frame, run to keep the game's speed at a low frame rate.</summary>
    private const int MaxStepsPerTick = 4;

    private double lastSeconds;
    private double pendingSeconds;
    private double secondsSinceFrame;

    /// <summary>Set when the app quits; the program may exit once the current call returns.</summary>
    public bool HasQuit { get; private set; }

    private double StepLength => 1.0 / Clock.TargetRate;

    /// <summary>
    /// Runs the simulation steps that are due, then draws a frame interpolated between the last two. Without the focus it draws each step
    /// only once, to leave the machine to the window in use.
    /// </summary>
    /// <returns>Whether a frame was drawn.</returns>
    public bool Tick()
    {
        if (HasQuit)
            return false;
        using var context = MainThread.Enter();
        var elapsed = TakeElapsed();
        Input.Poll(Platform.Input);
        if (Platform.Window.WantsToClose || isQuitRequested)
            Quit();
        if (IsInBackground || HasQuit)
            return false;
        UpdateFocus();
        pendingSeconds += elapsed;
        secondsSinceFrame += elapsed;
        // The tolerance keeps a display with the same rate as the simulation from skipping steps.
        var due = (int)((pendingSeconds / StepLength) + 0.001);
        if (due == 0 && !hasFocus)
            return false;
        FrameRate.Report((float)secondsSinceFrame);
        secondsSinceFrame = 0;
        for (var left = Math.Min(due, MaxStepsPerTick); left > 0 && !HasQuit; left--)
        {
            // After a stall the last step covers all remaining time.
            var length = left == 1 && due > MaxStepsPerTick ? pendingSeconds : StepLength;
            pendingSeconds -= length;
            Step(length);
        }

        if (HasQuit)
            return false;
        Platform.Graphics.Draw((float)Math.Clamp(pendingSeconds / StepLength, 0, 1));
        return true;
    }

    /// <summary>Runs one simulation step without drawing. Tests call it after advancing the time source themselves.</summary>
    public void Step(double seconds)
    {
        Clock.Advance(seconds);
        NotifyServices(static service => service.OnInput());
        Steps.RunStarted();
        while (Clock.TryBeginPhysicsStep())
        {
            Steps.RunPhysics();
            NotifyServices(static service => service.OnPhysics());
        }

        Steps.RunFrame();
        Delays.CompleteDue();
        MainThread.Pump();
        Routines.Advance(atFrameEnd: false);
        Steps.RunLate();
        NotifyServices(static service => service.OnLate());
        Platform.Graphics.Capture();
        Routines.Advance(atFrameEnd: true);
        Scenes.RemoveDestroyed();
        Scenes.Advance();
        NotifyServices(static service => service.OnFrameEnd());
        if (isQuitRequested)
            Quit();
    }

    private void NotifyServices(Action<IHostService> phase)
    {
        // By index, so that a service created during this phase takes part in it too.
        for (var i = 0; i < orderedServices.Length; i++)
        {
            var service = orderedServices[i];
            try
            {
                phase(service);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, service);
            }
        }
    }
}
