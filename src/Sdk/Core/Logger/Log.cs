using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;

namespace Norvella;

/// <summary>
/// The SDK's log. The first use makes the logger, which reads its settings from the configuration; code that runs
/// meanwhile tests <see cref="IsCreated"/> and writes to the engine's log instead.
/// </summary>
public static partial class Log
{
    /// <summary>False only while the logger is being made.</summary>
    public static bool IsCreated => AppState.Get<State>().Logger != null || Logger != null;

    public static bool AutogenerateCategories
    {
        get => Logger?.AutogenerateCategories ?? false;
        set
        {
            if (Logger is { } logger) logger.AutogenerateCategories = value;
        }
    }

    private static Logger? Logger => AppState.Get<State>().GetLogger();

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
        private bool isConstructing;

        public Logger? Logger { get; private set; }

        public Logger? GetLogger()
        {
            if (Logger != null || isConstructing) return Logger;
            isConstructing = true;
            try
            {
                Logger = new Logger();
            }
            finally
            {
                isConstructing = false;
            }

            return Logger;
        }
    }
}
