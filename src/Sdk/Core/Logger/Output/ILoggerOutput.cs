/*
 * Receives log messages; BuildFilterSettings.outputType selects an implementation, which needs a
 * public parameterless constructor.
 */
using Driftrow.Engine;

namespace Norvella.FilteredLogger.Output;

public interface ILoggerOutput
{
    void Log(object? message, uint priority, Severity severity);

    void Log(object? message, uint priority, Severity severity, EngineObject? context);
}
