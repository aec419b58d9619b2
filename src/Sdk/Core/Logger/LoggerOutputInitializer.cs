using Driftrow.Engine;
using Norvella.FilteredLogger.Config;
using Norvella.Utility;

namespace Norvella.FilteredLogger;

/// <summary>Adds the output configuration of every loader to the logger, and replaces it when the loader reports a change.</summary>
internal static class LoggerOutputInitializer
{
    /// <returns>Whether any output needs categories from the call stack.</returns>
    public static bool AddOutputs(Logger logger)
    {
        var loaders = ReflectionUtility
            .GetInheritingTypes(typeof(ILoggerOutputConfigLoader))
            .Select(type => ReflectionUtility.CreateInstance(type))
            .OfType<ILoggerOutputConfigLoader>()
            .ToList();
        if (loaders.Count == 0)
            return true;
        var autogenerate = false;
        foreach (var loader in loaders)
        {
            loader.LoggerOutputConfigChangedFrom += (changed, old) => Replace(logger, loaders, changed, old);
            ILoggerOutputConfig? config = null;
            // Logging must work even when the configuration is invalid, so that the error can be logged.
            Guard.Run(() => config = loader.Load(), loader);
            if (config == null)
                continue;
            logger.AddConfig(config);
            autogenerate |= loader.AutogenerateCategories;
        }

        return autogenerate;
    }

    private static void Replace(
        Logger logger,
        List<ILoggerOutputConfigLoader> loaders,
        ILoggerOutputConfig? changed,
        ILoggerOutputConfig? old
    )
    {
        if (old != null)
            logger.RemoveConfig(old);
        if (changed != null)
            logger.AddConfig(changed);
        logger.AutogenerateCategories = loaders.Any(l => l.AutogenerateCategories);
    }
}
