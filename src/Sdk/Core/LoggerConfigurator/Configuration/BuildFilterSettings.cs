/*
 * Holds the output, severity filter and category setting for one build type.
 * LoggerConfiguratorConfigNode keeps several instances and reads the one for the running build.
 */
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;
using Norvella.FilteredLogger.Output;
using Norvella.Utility;

namespace Norvella.FilteredLoggerConfigurator.Configuration;

public sealed class BuildFilterSettings
{
    /// <summary>The name of the output class. With an invalid name nothing is logged.</summary>
    [TypeSelector(BaseType = typeof(ILoggerOutput))]
    public string outputType = ReflectionUtility.StripAssemblyFullyQualifiedTypeName(typeof(EngineConsoleOutput).AssemblyQualifiedName!);
    public Severity typeFilter = CategoryConfig.EverySeverity;
    public bool autogenerateCategories = true;

    public BuildFilterSettings() { }

    /// <summary>
    /// Leaves outputType at its default, EngineConsoleOutput.
    /// </summary>
    public BuildFilterSettings(Severity typeFilter, bool autogenerateCategories)
    {
        this.typeFilter = typeFilter;
        this.autogenerateCategories = autogenerateCategories;
    }
}
