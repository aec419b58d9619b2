namespace Driftrow.Engine;

public sealed partial class Host
{
    /// <summary>The maximum number of steps per rendered frame, run to keep the game's speed at a low frame rate.</summary>
    private const int MostStepsAPicture = 4;

    private double lastSeconds;
    private double pending;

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
        if (Platform.Window.WantsToClose || quitAsked)
            Quit();
        if (IsInBackground || HasQuit)
            return;
        WatchFocus();
        FrameRate.Report((float)elapsed);
        pending += elapsed;
        // The tolerance keeps a display with the same rate as the simulation from skipping steps.
        var due = (int)((pending / StepLength) + 0.001);
        for (var left = Math.Min(due, MostStepsAPicture); left > 0 && !HasQuit; left--)
        {
            // After a stall the last step covers all remaining time.
            var length = left == 1 && due > MostStepsAPicture ? pending : StepLength;
            pending -= length;
            Step(length);
        }

        if (!HasQuit)
            Platform.Graphics.Draw((float)Math.Clamp(pending / StepLength, 0, 1));
    }

    /// <summary>Runs one simulation step without drawing. Tests call it after advancing the time source themselves.</summary>
    public void Step(double seconds)
    {
        Clock.Advance(seconds);
        Run(static service => service.OnInput());
        Steps.RunStarted();
        while (Clock.EnterPhysics())
        {
            Steps.RunPhysics();
            Run(static service => service.OnPhysics());
        }

        Steps.RunFrame();
        Delays.EndDue();
        MainThread.Pump();
        Routines.Advance(atFrameEnd: false);
        Steps.RunLate();
        Run(static service => service.OnLate());
        Platform.Graphics.Capture();
        Routines.Advance(atFrameEnd: true);
        Scenes.RemoveDestroyed();
        Scenes.Advance();
        Run(static service => service.OnFrameEnd());
        if (quitAsked)
            Quit();
    }

    private void Run(Action<IHostService> phase)
    {
        // By index, so that a service created during this phase takes part in it too.
        for (var i = 0; i < inOrder.Length; i++)
        {
            var service = inOrder[i];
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
