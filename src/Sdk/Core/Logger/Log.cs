/*
 * Gives the SDK a static entry point to a Logger, which does the filtering and writing. Calls go
 * through the Logger property, which asks the State held in a PerHost and so creates the logger on
 * first use. The message methods form three families, for information, warnings and errors, that
 * differ only in the Severity they pass: objects and text builders go to Logger.Log, format calls
 * to Logger.LogFormat. During construction State hands out an early logger, so that code which
 * logs meanwhile doesn't start another construction.
 */
using Driftrow.Engine;
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;

namespace Norvella;

/// <summary>
/// The SDK's log. The first use creates the logger, which reads its settings from the configuration; messages logged during that time go to
/// the engine's console unfiltered.
/// </summary>
public static class Log
{
    /// <summary>
    /// Both loggers live in one State, so IsCreated compares references that belong together.
    /// </summary>
    private static readonly PerHost<State> current = new(() => new State());

    /// <summary>False only while the logger is being created.</summary>
    public static bool IsCreated => Logger != current.Value.EarlyLogger;

    /// <summary>
    /// Setting this while the logger is being created changes the early logger, which is dropped
    /// afterwards.
    /// </summary>
    public static bool AutogenerateCategories
    {
        get => Logger.AutogenerateCategories;
        set => Logger.AutogenerateCategories = value;
    }

    /// <summary>
    /// Reading this creates the logger if needed, so even IsCreated triggers the creation. Its left
    /// operand is evaluated first; by the time EarlyLogger is read it is null again, and the result
    /// is true.
    /// </summary>
    private static Logger Logger => current.Value.GetLogger();

    /// <summary>
    /// Configs are compared by reference. Adding the same instance again only writes a warning.
    /// </summary>
    public static void AddConfig(ILoggerOutputConfig config) => Logger.AddConfig(config);

    /// <summary>
    /// Needs the instance that was passed to AddConfig; one that isn't registered is ignored.
    /// </summary>
    public static void RemoveConfig(ILoggerOutputConfig config) => Logger.RemoveConfig(config);

    public static bool CanDisplayLog(Severity severity) => CanDisplayLog(0, severity);

    /// <summary>
    /// Asks about the default output only, so false doesn't mean that no other output would take
    /// the message.
    /// </summary>
    public static bool CanDisplayLog(uint priority, Severity severity)
    {
        // Empty, not null: the logger then neither walks the stack nor applies category filters,
        // and the type filter alone decides.
        string[]? categories = [];
        return Logger.CanDisplayLog(priority, severity, ref categories);
    }

    /// <summary>
    /// If the config isn't registered, the logger finds no entry for it and the answer is true.
    /// </summary>
    public static bool CanDisplayLog(ILoggerOutputConfig config, Severity severity)
    {
        // Empty for the same reason as above: null would ask for a stack walk.
        string[]? categories = [];
        return Logger.CanDisplayLog(config, 0, severity, ref categories);
    }

    /// <summary>
    /// The message is passed on as an object, so turning it into text is left to the outputs.
    /// </summary>
    public static void Info(object? message, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(message, priority, Severity.Info, context);

    public static void Info(object? message, EngineObject? context) => Logger.Log(message, 0, Severity.Info, context);

    /// <summary>Writes text that is built only if an output accepts it.</summary>
    public static void Info(Func<string> builder, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(builder, priority, Severity.Info, context);

    /// <summary>
    /// Logger.Log calls the builder once for each accepting output, so two such outputs build the
    /// text twice.
    /// </summary>
    public static void Info(Func<string> builder, EngineObject? context) => Logger.Log(builder, 0, Severity.Info, context);

    /// <summary>
    /// The compiler prefers this overload when the third argument is typed as EngineObject; cast it
    /// to object to use it as a format argument.
    /// </summary>
    public static void InfoFormat(string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), 0, Severity.Info, context);

    public static void InfoFormat(string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), 0, Severity.Info, context);

    public static void InfoFormat(string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), 0, Severity.Info, context);

    public static void InfoFormat(string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Info);

    /// <summary>
    /// With more than three format arguments, this is the form that also accepts a context.
    /// </summary>
    public static void InfoFormat(string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Info, context);

    /// <summary>
    /// A leading uint selects the priority overloads; a leading string selects those that send 0.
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

    /// <summary>
    /// The priority matters only to outputs whose matching category sets a minimum; the others look
    /// at the severity alone.
    /// </summary>
    public static void Warning(object? message, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(message, priority, Severity.Warning, context);

    public static void Warning(object? message, EngineObject? context) => Logger.Log(message, 0, Severity.Warning, context);

    /// <summary>Writes text that is built only if an output accepts it.</summary>
    public static void Warning(Func<string> builder, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(builder, priority, Severity.Warning, context);

    public static void Warning(Func<string> builder, EngineObject? context) => Logger.Log(builder, 0, Severity.Warning, context);

    public static void WarningFormat(string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), 0, Severity.Warning, context);

    public static void WarningFormat(string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), 0, Severity.Warning, context);

    public static void WarningFormat(string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), 0, Severity.Warning, context);

    /// <summary>
    /// No context can be given here, so outputs get the call without one.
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
    /// The last form with separate arguments; a fourth one leads to the params overload, which has
    /// no context.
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

    public static void WarningFormat(uint priority, string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Warning, context);

    /// <summary>
    /// Errors are filtered like other messages: a config whose type filter lacks Severity.Error
    /// doesn't get them.
    /// </summary>
    public static void Error(object? message, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(message, priority, Severity.Error, context);

    public static void Error(object? message, EngineObject? context) => Logger.Log(message, 0, Severity.Error, context);

    /// <summary>Writes text that is built only if an output accepts it.</summary>
    public static void Error(Func<string> builder, uint priority = 0, EngineObject? context = null) =>
        Logger.Log(builder, priority, Severity.Error, context);

    /// <summary>
    /// Useful when describing the error is costly, since the builder runs only after the filters
    /// have accepted the severity.
    /// </summary>
    public static void Error(Func<string> builder, EngineObject? context) => Logger.Log(builder, 0, Severity.Error, context);

    public static void ErrorFormat(string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), 0, Severity.Error, context);

    public static void ErrorFormat(string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), 0, Severity.Error, context);

    public static void ErrorFormat(string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), 0, Severity.Error, context);

    /// <summary>
    /// Arguments are captured at the call, but GetMessage is called only for an output that accepts
    /// the error.
    /// </summary>
    public static void ErrorFormat(string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Error);

    public static void ErrorFormat(string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), 0, Severity.Error, context);

    public static void ErrorFormat(uint priority, string format, object? arg1, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1), priority, Severity.Error, context);

    public static void ErrorFormat(uint priority, string format, object? arg1, object? arg2, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2), priority, Severity.Error, context);

    public static void ErrorFormat(uint priority, string format, object? arg1, object? arg2, object? arg3, EngineObject? context = null) =>
        Logger.LogFormat(new MessageArgs(format, arg1, arg2, arg3), priority, Severity.Error, context);

    public static void ErrorFormat(uint priority, string format, params object?[] args) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Error);

    /// <summary>
    /// Combines all options: priority, any number of arguments, and context.
    /// </summary>
    public static void ErrorFormat(uint priority, string format, object?[] args, EngineObject? context) =>
        Logger.LogFormat(new MessageArgs(format, args), priority, Severity.Error, context);

    /// <summary>
    /// Holds the finished logger and, during construction, the early one. At least one is set
    /// whenever GetLogger returns.
    /// </summary>
    private sealed class State
    {
        /// <summary>
        /// Null until a construction succeeds.
        /// </summary>
        private Logger? logger;

        /// <summary>The temporary logger that is used while the real one is being created.</summary>
        public Logger? EarlyLogger { get; private set; }

        public Logger GetLogger()
        {
            // The finished logger has precedence. Calls made during construction, including nested
            // ones from the constructor, get the early logger; without it they would recurse
            // without end.
            if ((logger ?? EarlyLogger) is { } existing)
                return existing;
            // Has to be set before the real constructor runs, because code called from there may
            // log. This constructor doesn't search for loaders, so it needs no configuration.
            EarlyLogger = new Logger(new BuiltInOutputConfig());
            try
            {
                // The field is assigned only after the constructor returns, so a half-built logger
                // isn't handed out.
                return logger = new Logger();
            }
            finally
            {
                // Runs after a failure too: logger is then still null, and the next use tries
                // again instead of staying with the early logger.
                EarlyLogger = null;
            }
        }
    }
}
