using System.Collections;

/// <summary>The base of a game that has a scene of its own and is run by the <see cref="MiniGameManager"/>.</summary>
public class MiniGame : Component
{
    public EventList onBegin { get; } = new();

    /// <summary>Raised when the objects of the previous game have arrived.</summary>
    public EventList onTransitionComplete { get; } = new();

    public EventList<EventContext> onProgress { get; } = new();

    public EventList<EventContext> onComplete { get; } = new();

    public EventList<EventContext> onFail { get; } = new();

    /// <summary>Set by the first completion or failure, and never cleared.</summary>
    public bool isGameFinished { get; private set; }

    public void SendProgress(EventContext context) => onProgress.Invoke(context);

    public void SendComplete(EventContext? context = null) => Finish(onComplete, context);

    public void SendFail(EventContext? context = null) => Finish(onFail, context);

    /// <param name="delay">Seconds of real time. Deactivating the object in the meantime cancels the report.</param>
    public void SendCompleteDelayed(float delay, EventContext? context = null) => StartRoutine(DelayCall(delay, SendComplete, context));

    /// <inheritdoc cref="SendCompleteDelayed"/>
    public void SendFailDelayed(float delay, EventContext? context = null) => StartRoutine(DelayCall(delay, SendFail, context));

    protected override void OnStarted()
    {
        if (MiniGameManager.instance == null)
            StartRoutine(MiniGameManager.PrepareGlobal(onBegin.Invoke));
    }

    private static IEnumerator DelayCall(float delay, Action<EventContext?> send, EventContext? context)
    {
        yield return Wait.RealSeconds(delay);
        send(context);
    }

    private void Finish(EventList<EventContext> report, EventContext? context)
    {
        isGameFinished = true;
        report.Invoke(context ?? new EventContext());
    }

    /// <summary>The payload of a game's event. A single value converts implicitly to a context with only that field set.</summary>
    public sealed class EventContext
    {
        public float floatValue;
        public int intValue;
        public string stringValue = "";
        public bool boolValue;

        public static implicit operator EventContext(float value) => new() { floatValue = value };

        public static implicit operator EventContext(int value) => new() { intValue = value };

        public static implicit operator EventContext(string value) => new() { stringValue = value };

        public static implicit operator EventContext(bool value) => new() { boolValue = value };
    }
}
