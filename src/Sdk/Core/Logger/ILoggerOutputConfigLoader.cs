using Norvella.FilteredLogger.Config;

namespace Norvella.FilteredLogger;

/// <summary>Brings the logger one of its outputs. The logger makes one of each class that implements it.</summary>
public interface ILoggerOutputConfigLoader
{
    /// <summary>Raised with the new and the old configuration.</summary>
    event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    /// <summary>Whether the loaded configuration needs to know who wrote a message.</summary>
    bool AutogenerateCategories { get; }

    ILoggerOutputConfig? Load();
}
