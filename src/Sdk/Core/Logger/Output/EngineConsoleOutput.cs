/*
 * Forwards each message to the engine log method that matches its severity.
 */
using Driftrow.Engine;

namespace Norvella.FilteredLogger.Output;

public sealed class EngineConsoleOutput : ILoggerOutput
{
    public void Log(object? message, uint priority, Severity severity)
    {
        // A null message is logged as an empty string.
        var text = message?.ToString() ?? "";
        // Matches single values only, so a combination such as Warning | Error logs nothing.
        switch (severity)
        {
            case Severity.Error:
                EngineLog.Error(text);
                break;
            case Severity.Warning:
                EngineLog.Warning(text);
                break;
            case Severity.Info:
                EngineLog.Info(text);
                break;
        }
    }

    /// <summary>The engine's log keeps text only, so the context is dropped.</summary>
    public void Log(object? message, uint priority, Severity severity, EngineObject? context) => Log(message, priority, severity);
}
