namespace Driftrow.Engine;

public sealed partial class Host
{
    /// <summary>A slow display gets this many steps a picture, so that the game keeps its pace.</summary>
    private const int MostStepsAPicture = 4;

    private double lastSeconds;
    private double pending;

    /// <summary>Set once the last steps of the app have run; the program may end.</summary>
    public bool HasQuit { get; private set; }

    private double StepLength => 1.0 / Clock.TargetRate;

    /// <summary>One picture of the display: the steps of the rules that are due, then the drawing between the last two.</summary>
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
        // A hair of tolerance keeps a display of the very same rate from skipping steps.
        var due = (int)((pending / StepLength) + 0.001);
        for (var left = Math.Min(due, MostStepsAPicture); left > 0 && !HasQuit; left--)
        {
            // After a stall the last step takes what the others could not.
            var length = left == 1 && due > MostStepsAPicture ? pending : StepLength;
            pending -= length;
            Step(length);
        }

        if (!HasQuit)
            Platform.Graphics.Draw((float)Math.Clamp(pending / StepLength, 0, 1));
    }

    /// <summary>One step of the rules, without a picture. Tests call it with a source they pushed themselves.</summary>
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
        // A service made by another one in this phase takes part in it too.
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
