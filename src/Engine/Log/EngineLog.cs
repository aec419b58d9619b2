using System.Diagnostics;

namespace Driftrow.Engine;

/// <summary>The engine's log. Listeners receive every line on the main thread.</summary>
public static class EngineLog
{
    public static void Info(string text) => Write(LogType.Log, text);

    /// <summary>Logs a frequent event, only while <see cref="LogDispatcher.ShowsDetails"/> is set.</summary>
    public static void Detail(string text)
    {
        if (Host.Current.Log.ShowsDetails)
            Info(text);
    }

    public static void Warning(string text) => Write(LogType.Warning, text);

    public static void Error(string text) => Write(LogType.Error, text);

    public static void Assert(bool condition, string text)
    {
        if (!condition)
            Write(LogType.Assert, text);
    }

    /// <param name="error">The exception to log.</param>
    /// <param name="context">Where it happened, such as the component that threw it.</param>
    public static void Exception(Exception error, object? context = null)
    {
        var prefix = context == null ? "" : $"{context}: ";
        Host.Current.Log.Write(LogType.Exception, $"{prefix}{error.GetType().Name}: {error.Message}", error.StackTrace ?? "");
    }

    private static void Write(LogType type, string text) =>
        Host.Current.Log.Write(type, text, type == LogType.Log ? "" : new StackTrace(2, fNeedFileInfo: false).ToString());
}
