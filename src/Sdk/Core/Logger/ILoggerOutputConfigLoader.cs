using Norvella.FilteredLogger.Config;

namespace Norvella.FilteredLogger;

/// <summary>Provides one of the logger's output configurations. The logger creates an instance of each implementing class.</summary>
public interface ILoggerOutputConfigLoader
{
    /// <summary>Raised with the new and the old configuration.</summary>
    event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    /// <summary>Whether the loaded configuration filters by caller, and so needs categories from the call stack.</summary>
    bool AutogenerateCategories { get; }

    ILoggerOutputConfig? Load();
}
