/*
 * Prints messages as console lines after they pass through Redactor.Clean.
 */
using Driftrow.Engine;

namespace Norvella.FilteredLogger.Output;

/// <summary>Writes to standard output, bypassing the engine's log.</summary>
public sealed class ConsoleOutput : ILoggerOutput
{
    public void Log(object? message, uint priority, Severity severity)
    {
        // The severity must equal one of these values; a combination such as Warning | Error
        // prints nothing.
        if (severity is Severity.Info or Severity.Warning or Severity.Error)
            Console.WriteLine(Redactor.Clean($"{message}"));
    }

    public void Log(object? message, uint priority, Severity severity, EngineObject? context) => Log(message, priority, severity);
}
