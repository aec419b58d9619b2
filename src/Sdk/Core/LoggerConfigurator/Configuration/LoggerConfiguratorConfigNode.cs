/*
 * Supplies the logger with severities, an output type and categories taken from the configuration.
 * The severity and output properties go through CurrentBuildFilterSettings on each access, while
 * the merged category list is cached until the node is updated externally.
 */
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;
using Norvella.FilteredLogger.Output;
using Norvella.Utility;

namespace Norvella.FilteredLoggerConfigurator.Configuration;

/// <summary>The SDK's log filters for each build type. They replace the built-in output configuration.</summary>
public sealed class LoggerConfiguratorConfigNode : ConfigNode, ILoggerOutputConfig
{
    public const string ConfigKey = "logger";

    public BuildFilterSettings releaseBuildFilterSettings = new(Severity.Warning | Severity.Error, autogenerateCategories: false);
    public BuildFilterSettings devBuildFilterSettings = new();
    public BuildFilterSettings editorFilterSettings = new();
    public CategoryGroup predefinedCategories = new("Predefined Categories", disableCategoriesChanges: false);
    public List<CategoryConfig> customCategories = [];
    public List<CategoryGroup> groupedCategories = [];
    /// <summary>
    /// Null until Categories is first read, and again after an external update.
    /// </summary>
    private List<CategoryConfig>? allCategories;

    public override string Key => ConfigKey;

    public BuildFilterSettings CurrentBuildFilterSettings =>
        Application.IsDevelopmentBuild ? devBuildFilterSettings : releaseBuildFilterSettings;

    public Severity TypeFilter => CurrentBuildFilterSettings.typeFilter;

    /// <summary>
    /// Null when the configured name doesn't resolve to a concrete ILoggerOutput with a public
    /// parameterless constructor.
    /// </summary>
    public Type? OutputProviderType => ReflectionUtility.FindImplementation(CurrentBuildFilterSettings.outputType, typeof(ILoggerOutput));

    public bool DisableBuiltInOutput => true;

    /// <summary>
    /// The three sources are copied in this order, so a category added to one of them later stays
    /// invisible until the cache is cleared.
    /// </summary>
    public IReadOnlyList<CategoryConfig> Categories =>
        allCategories ??= [.. predefinedCategories.categories, .. customCategories, .. groupedCategories.SelectMany(g => g.categories)];

    protected override void OnContentExternallyUpdated() => allCategories = null;
}
