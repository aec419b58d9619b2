namespace Driftrow.Engine;

/// <summary>Hands log lines to their listeners, on the main thread.</summary>
public sealed class LogDispatcher(MainThread mainThread, HostPlatform platform)
{
    private readonly RepeatFilter repeats = new();
    private bool isRaising;

    /// <summary>Text, stack trace and type of each line.</summary>
    public event Action<string, string, LogType>? Logged;

    /// <summary>Text and stack trace of each error of the whole process, on the thread that logged it. For tests and tools.</summary>
    public static event Action<string, string>? ErrorInAnyHost;

    /// <summary>Whether <see cref="EngineLog.Detail"/> is written too, and the console shows all lines instead of only errors.</summary>
    public bool ShowsDetails { get; set; }

    internal void Write(LogType type, string text, string stackTrace)
    {
        text = Redactor.Clean(text);
        var line = type switch
        {
            LogType.Log => text,
            // The text tells enough; listeners can show where it came from.
            LogType.Warning => $"{type}: {text}",
            _ => $"{type}: {text}\n{stackTrace.TrimEnd()}",
        };
        var isError = type is not (LogType.Log or LogType.Warning);
        // Plain lines tell what happened when, so all of them are kept; the file limits its own size.
        if ((type == LogType.Log ? line : repeats.Apply(line)) is { } written)
        {
            if (isError || ShowsDetails)
                Console.WriteLine(written);
            platform.LogFile?.Write(platform.Time.Now, written);
        }

        if (isError)
            ErrorInAnyHost?.Invoke(text, stackTrace);
        if (mainThread.IsOnThisThread)
            Raise(text, stackTrace, type);
        else
            mainThread.Post(_ => Raise(text, stackTrace, type), null);
    }

    private void Raise(string text, string stackTrace, LogType type)
    {
        // A listener that logs, or fails, must not be called again for it.
        if (isRaising || Logged == null)
            return;
        isRaising = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Logged))
        {
            try
            {
                listener(text, stackTrace, type);
            }
            catch (Exception error)
            {
                Console.WriteLine($"A log listener failed: {error}");
            }
        }

        isRaising = false;
    }
}
