using Driftrow.Engine;
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;

namespace Norvella;

/// <summary>
/// The SDK's log. The first use makes the logger, which reads its settings from the configuration; code that runs
/// meanwhile tests <see cref="IsCreated"/> and writes to the engine's log instead.
/// </summary>
public static partial class Log
{
    private static readonly PerHost<State> Current = new(() => new State());

    /// <summary>False only while the logger is being made.</summary>
    public static bool IsCreated => Logger != null;

    public static bool AutogenerateCategories
    {
        get => Logger?.AutogenerateCategories ?? false;
        set
        {
            if (Logger is { } logger) logger.AutogenerateCategories = value;
        }
    }

    private static Logger? Logger => Current.Value.GetLogger();

    public static void AddConfig(ILoggerOutputConfig config) => Logger?.AddConfig(config);

    public static void RemoveConfig(ILoggerOutputConfig config) => Logger?.RemoveConfig(config);

    public static bool CanDisplayLog(Severity severity) => CanDisplayLog(0, severity);

    public static bool CanDisplayLog(uint priority, Severity severity)
    {
        string[]? categories = [];
        return Logger?.CanDisplayLog(priority, severity, ref categories) ?? true;
    }

    public static bool CanDisplayLog(ILoggerOutputConfig config, Severity severity)
    {
        string[]? categories = [];
        return Logger?.CanDisplayLog(config, 0, severity, ref categories) ?? true;
    }

    private sealed class State
    {
        private Logger? logger;
        private bool isConstructing;

        public Logger? GetLogger()
        {
            if (logger != null || isConstructing) return logger;
            isConstructing = true;
            try
            {
                logger = new Logger();
            }
            finally
            {
                isConstructing = false;
            }

            return logger;
        }
    }
}
