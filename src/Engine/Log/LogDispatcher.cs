namespace Driftrow.Engine;

/// <summary>Writes log lines to the console and log file, and passes them to listeners on the main thread.</summary>
public sealed class LogDispatcher(MainThread mainThread, HostPlatform platform)
{
    private readonly RepeatFilter repeats = new();
    private bool isRaising;

    /// <summary>Raised with the text, stack trace and type of each line.</summary>
    public event Action<string, string, LogType>? Logged;

    /// <summary>
    /// Raised with the text and stack trace of each error in the process, on the thread that logged it. For tests and tools.
    /// </summary>
    public static event Action<string, string>? ErrorInAnyHost;

    /// <summary>Whether <see cref="EngineLog.Detail"/> is written too, and the console shows all lines instead of only errors.</summary>
    public bool ShowsDetails { get; set; }

    internal void Write(LogType type, string text, string stackTrace)
    {
        text = Redactor.Clean(text);
        var line = type switch
        {
            LogType.Log => text,
            // Warnings omit the stack trace here; listeners still receive it.
            LogType.Warning => $"{type}: {text}",
            _ => $"{type}: {text}\n{stackTrace.TrimEnd()}",
        };
        var isError = type is not (LogType.Log or LogType.Warning);
        // Info lines form a timeline, so their repeats are kept; the file limits its own size.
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
        // Prevents recursion when a listener logs or throws.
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
