/*
 * Supplies one fixed configuration: repeated Load calls return the same instance, which the logger
 * needs because it compares configurations by reference.
 */
namespace Norvella.FilteredLogger.Config;

public sealed class BuiltInOutputConfigLoader : ILoggerOutputConfigLoader
{
    private readonly BuiltInOutputConfig config = new();

    public event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom
    {
        // The configuration never changes.
        add { }
        remove { }
    }

    public bool AutogenerateCategories => config.Categories != null;

    public ILoggerOutputConfig Load() => config;
}
