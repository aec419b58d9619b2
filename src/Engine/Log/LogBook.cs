namespace Driftrow.Engine;

/// <summary>Hands log lines to their listeners, on the main thread.</summary>
public sealed class LogBook(MainThread mainThread, HostBorders borders)
{
    private bool isRaising;

    /// <summary>Text, stack trace and type of each line.</summary>
    public event Action<string, string, LogType>? Logged;

    /// <summary>Whether <see cref="EngineLog.Detail"/> is written too.</summary>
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
        Console.WriteLine(line);
        borders.LogFile?.Write(borders.Time.Now, line);
        if (mainThread.IsHere) Raise(text, stackTrace, type);
        else mainThread.Post(_ => Raise(text, stackTrace, type), null);
    }

    private void Raise(string text, string stackTrace, LogType type)
    {
        // A listener that logs, or fails, must not be called again for it.
        if (isRaising || Logged == null) return;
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
