/*
 * Forwards information messages to the current Logger with Severity.Info. Messages and text
 * builders go to Logger.Log; a format string is packed with its arguments into a MessageArgs for
 * Logger.LogFormat, so the text isn't built here. Overloads without a priority send 0, which a
 * category with a higher minimum priority rejects.
 */
using Driftrow.Engine;
using Norvella.FilteredLogger;

namespace Norvella;

public static partial class Log
{
    public static void Info(object? message, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(message, priority, Severity.Info, context);

    /// <summary>
    /// Lets a caller pass a context without a priority or a named argument.
    /// </summary>
    public static void Info(object? message, EngineObject? context) => Logger.Log(message, 0, Severity.Info, context);

    /// <summary>Writes text that is built only if an output accepts it.</summary>
    public static void Info(Func<string> builder, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(builder, priority, Severity.Info, context);

    public static void Info(Func<string> builder, EngineObject? context) => Logger.Log(builder, 0, Severity.Info, context);

    /// <summary>
    /// A last argument typed as EngineObject becomes the context, because the compiler prefers this
    /// overload to the one with arg2. It then fills no placeholder.
    /// </summary>
    public static void InfoFormat(string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), 0, Severity.Info, context);

    public static void InfoFormat(string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), 0, Severity.Info, context);

    public static void InfoFormat(string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), 0, Severity.Info, context);

    /// <summary>
    /// The params array has to be last, which leaves no room for a context.
    /// </summary>
    public static void InfoFormat(string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Info);

    /// <summary>
    /// Takes a ready array, so that a context can follow any number of arguments.
    /// </summary>
    public static void InfoFormat(string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Info, context);

    /// <summary>
    /// The priority comes first here, where its type keeps it apart from the format arguments.
    /// </summary>
    public static void InfoFormat(uint priority, string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), priority, Severity.Info, context);

    public static void InfoFormat(uint priority, string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), priority, Severity.Info, context);

    public static void InfoFormat(uint priority, string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), priority, Severity.Info, context);

    public static void InfoFormat(uint priority, string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Info);

    public static void InfoFormat(uint priority, string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Info, context);
}
