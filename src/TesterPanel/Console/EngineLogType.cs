namespace Norvella.TesterGUI;

/// <summary>The kind of a console message, numbered as the engine's <see cref="LogType"/>.</summary>
public enum EngineLogType
{
    Error = LogType.Error,
    Assert = LogType.Assert,
    Warning = LogType.Warning,
    Log = LogType.Log,
    Exception = LogType.Exception,
}
