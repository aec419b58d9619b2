namespace Driftrow.Engine;

/// <summary>
/// Delayed and repeated calls on real time, unaffected by pausing the game. Timers outlive scenes and their callers; see
/// <see cref="OwnedTimers"/> for calls that must not.
/// </summary>
public sealed class CInvoker : Component
{
    /// <summary>Absorbs the rounding of summed frame times, so that a timer is not a frame late.</summary>
    private const double Tolerance = 1e-6;

    private readonly List<InvokableItem> invokeList = [];
    private readonly List<InvokableItem> invokeListPendingAddition = [];
    private double fRealTimeLastFrame = Clock.Realtime;
    private float fRealDeltaTime;

    public static CInvoker Instance => SceneSingleton<CInvoker>.Current ??= Create();

    public float RealDeltaTime => fRealDeltaTime;

    /// <summary>Runs an action once, after the delay and never inside this call.</summary>
    public static void InvokeDelayed(Action? func, float delaySeconds = 0, string id = "") =>
        InvokeDelayedRepeating(func, delaySeconds, 1, id);

    /// <summary>Runs an action several times, with the delay before each run.</summary>
    public static void InvokeDelayedRepeating(Action? func, float delaySeconds = 0, int repetitions = 1, string id = "") =>
        Instance.invokeListPendingAddition.Add(new InvokableItem(func, delaySeconds, repetitions, id));

    public static CallHandle InvokeDelayedCancelable(Action? func, float delaySeconds = 0, int repetitions = 1)
    {
        var handle = new CallHandle(Guid.NewGuid().ToString());
        InvokeDelayedRepeating(func, delaySeconds, repetitions, handle.id);
        return handle;
    }

    /// <summary>Cancels the timers with an id. Timers added since the last frame are still pending and are not cancelled.</summary>
    public static bool CancelInvoke(string id)
    {
        var found = Instance.invokeList.FindAll(timer => timer.id == id);
        found.ForEach(timer => timer.repetitions = 0);
        return found.Count > 0;
    }

    public static void CancelAll() => Instance.invokeList.ForEach(timer => timer.repetitions = 0);

    public static bool HasTimer(string id) => Instance.invokeList.Exists(timer => timer.id == id);

    public static void AddRepetitions(string timerID, int num) =>
        Instance.invokeList.FindAll(timer => timer.id == timerID).ForEach(timer => timer.repetitions += num);

    protected internal override void OnFrame()
    {
        fRealDeltaTime = (float)(Clock.Realtime - fRealTimeLastFrame);
        fRealTimeLastFrame = Clock.Realtime;
        invokeList.AddRange(invokeListPendingAddition);
        invokeListPendingAddition.Clear();
        foreach (var timer in invokeList)
        {
            if (timer.executeAtTime <= Clock.Realtime + Tolerance)
                timer.Run();
        }

        invokeList.RemoveAll(static timer => timer.repetitions <= 0);
    }

    private static CInvoker Create()
    {
        var host = new SceneObject("_QuibblorInvoker");
        Scenes.KeepAcrossScenes(host);
        return host.Add<CInvoker>();
    }

    /// <summary>A timer that can be stopped or extended.</summary>
    public sealed class CallHandle(string id)
    {
        public readonly string id = id;

        public bool Cancel() => CancelInvoke(id);

        public bool IsValid() => HasTimer(id);

        public void AddRepetitions(int num) => CInvoker.AddRepetitions(id, num);
    }

    /// <summary>One timer.</summary>
    public sealed class InvokableItem(Action? func, float delay, int repetitions, string id)
    {
        public readonly string id = id;

        /// <summary>The <see cref="Clock.Realtime"/> at which the timer is next due.</summary>
        public double executeAtTime = Clock.Realtime + delay;

        /// <summary>The number of remaining runs; at 0 the timer is removed.</summary>
        public int repetitions = repetitions;

        /// <summary>Runs the action, which may cancel or extend its own timer. A run that throws still counts.</summary>
        internal void Run()
        {
            if (repetitions > 0 && func != null)
                Guard.Run(func, func.Target);
            repetitions--;
            if (repetitions > 0)
                executeAtTime = Clock.Realtime + delay;
        }
    }
}
