using Driftrow.Engine;
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;

namespace Norvella;

/// <summary>
/// The SDK's log. The first use creates the logger, which reads its settings from the configuration; messages logged during that time go to
/// the engine's console unfiltered.
/// </summary>
public static partial class Log
{
    private static readonly PerHost<State> Current = new(() => new State());

    /// <summary>False only while the logger is being created.</summary>
    public static bool IsCreated => Logger != Current.Value.EarlyLogger;

    public static bool AutogenerateCategories
    {
        get => Logger.AutogenerateCategories;
        set => Logger.AutogenerateCategories = value;
    }

    private static Logger Logger => Current.Value.GetLogger();

    public static void AddConfig(ILoggerOutputConfig config) => Logger.AddConfig(config);

    public static void RemoveConfig(ILoggerOutputConfig config) => Logger.RemoveConfig(config);

    public static bool CanDisplayLog(Severity severity) => CanDisplayLog(0, severity);

    public static bool CanDisplayLog(uint priority, Severity severity)
    {
        string[]? categories = [];
        return Logger.CanDisplayLog(priority, severity, ref categories);
    }

    public static bool CanDisplayLog(ILoggerOutputConfig config, Severity severity)
    {
        string[]? categories = [];
        return Logger.CanDisplayLog(config, 0, severity, ref categories);
    }

    private sealed class State
    {
        private Logger? logger;

        /// <summary>The temporary logger that is used while the real one is being created.</summary>
        public Logger? EarlyLogger { get; private set; }

        public Logger GetLogger()
        {
            if ((logger ?? EarlyLogger) is { } existing)
                return existing;
            EarlyLogger = new Logger(new BuiltInOutputConfig());
            try
            {
                return logger = new Logger();
            }
            finally
            {
                EarlyLogger = null;
            }
        }
    }
}
