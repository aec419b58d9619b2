/*
 * Forwards warnings to the current Logger with Severity.Warning; filtering and writing happen
 * there. The overloads differ in how the text is supplied (an object, a builder, or a format
 * string with arguments) and in whether priority and context are given. A missing priority becomes
 * 0 and a missing context null.
 */
using Driftrow.Engine;
using Norvella.FilteredLogger;

namespace Norvella;

public static partial class Log
{
    public static void Warning(object? message, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(message, priority, Severity.Warning, context);

    /// <summary>
    /// Chosen when the second argument is an EngineObject; a number there selects the overload with
    /// a priority.
    /// </summary>
    public static void Warning(object? message, EngineObject? context) => Logger.Log(message, 0, Severity.Warning, context);

    /// <summary>Writes text that is built only if an output accepts it.</summary>
    public static void Warning(Func<string> builder, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(builder, priority, Severity.Warning, context);

    /// <summary>
    /// The builder is handed on uncalled, so a filtered-out warning costs no text building.
    /// </summary>
    public static void Warning(Func<string> builder, EngineObject? context) => Logger.Log(builder, 0, Severity.Warning, context);

    /// <summary>
    /// For a format with two placeholders, an EngineObject as second value must be cast to object,
    /// or it is taken as the context.
    /// </summary>
    public static void WarningFormat(string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), 0, Severity.Warning, context);

    public static void WarningFormat(string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), 0, Severity.Warning, context);

    public static void WarningFormat(string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), 0, Severity.Warning, context);

    /// <summary>
    /// An object array passed alone supplies its elements as the format arguments, not itself as
    /// the single one.
    /// </summary>
    public static void WarningFormat(string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Warning);

    public static void WarningFormat(string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Warning, context);

    public static void WarningFormat(uint priority, string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), priority, Severity.Warning, context);

    public static void WarningFormat(uint priority, string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), priority, Severity.Warning, context);

    /// <summary>
    /// More than three arguments need an array overload.
    /// </summary>
    public static void WarningFormat(
        uint priority,
        string format,
        object? arg1,
        object? arg2,
        object? arg3,
        EngineObject? context = null
    ) => Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), priority, Severity.Warning, context);

    public static void WarningFormat(uint priority, string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Warning);

    /// <summary>
    /// The array is required here because a context follows it.
    /// </summary>
    public static void WarningFormat(uint priority, string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Warning, context);
}
