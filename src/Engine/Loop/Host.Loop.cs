namespace Driftrow.Engine;

public sealed partial class Host
{
    /// <summary>The maximum number of steps per rendered frame, run to keep the game's speed at a low frame rate.</summary>
    private const int MaxStepsPerTick = 4;

    private double lastSeconds;
    private double pendingSeconds;

    /// <summary>Set when the app quits; the program may exit once the current call returns.</summary>
    public bool HasQuit { get; private set; }

    private double StepLength => 1.0 / Clock.TargetRate;

    /// <summary>Runs one rendered frame: the simulation steps that are due, then a draw interpolated between the last two.</summary>
    public void Tick()
    {
        if (HasQuit)
            return;
        using var context = MainThread.Enter();
        var elapsed = TakeElapsed();
        Input.Poll(Platform.Input);
        if (Platform.Window.WantsToClose || isQuitRequested)
            Quit();
        if (IsInBackground || HasQuit)
            return;
        UpdateFocus();
        FrameRate.Report((float)elapsed);
        pendingSeconds += elapsed;
        // The tolerance keeps a display with the same rate as the simulation from skipping steps.
        var due = (int)((pendingSeconds / StepLength) + 0.001);
        for (var left = Math.Min(due, MaxStepsPerTick); left > 0 && !HasQuit; left--)
        {
            // After a stall the last step covers all remaining time.
            var length = left == 1 && due > MaxStepsPerTick ? pendingSeconds : StepLength;
            pendingSeconds -= length;
            Step(length);
        }

        if (!HasQuit)
            Platform.Graphics.Draw((float)Math.Clamp(pendingSeconds / StepLength, 0, 1));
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
