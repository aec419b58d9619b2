using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;

namespace Norvella.FilteredLoggerConfigurator.Configuration;

/// <summary>The legacy format of the logger's settings, kept so that old files can still be read.</summary>
public sealed class LoggerConfiguratorLegacyJsonConfigNode : JsonConfigNode
{
    public BuildFilterSettings releaseBuildFilterSettings = new(Severity.Warning | Severity.Error, autogenerateCategories: false);
    public BuildFilterSettings devBuildFilterSettings = new();
    public BuildFilterSettings editorFilterSettings = new();
    public CategoryGroup predefinedCategories = new("Predefined Categories", disableCategoriesChanges: true);
    public List<CategoryConfig> customCategories = [];
    public List<CategoryGroup> groupedCategories = [];
}
