/*
 * Maintains the list of outputs that the logger writes to. AddConfig turns a configuration into an
 * entry with an output and sorted categories, RemoveConfig takes it out, and both then choose the
 * default entry anew. Changes replace the outputConfigurations array instead of editing it, so a
 * loop over the old array isn't disturbed.
 */
using Norvella.FilteredLogger.Config;
using Norvella.FilteredLogger.Output;
using Norvella.Utility;

namespace Norvella.FilteredLogger;

public sealed partial class Logger
{
    public void AddConfig(ILoggerOutputConfig config)
    {
        if (outputConfigurations.Any(o => o.Config == config))
        {
            Log("You are trying to load already loaded config.", 0, Severity.Warning);
            return;
        }

        // Built before the list changes, so that a warning about duplicate categories reaches the
        // existing outputs, and the built-in output's instance can still be shared.
        var entry = new OutputConfiguration(config, GetOrCreateOutput(config.OutputProviderType), SortCategories(config));
        if (config.DisableBuiltInOutput)
            RemoveBuiltIn();
        outputConfigurations = [.. outputConfigurations, entry];
        ChooseDefault();
    }

    public void RemoveConfig(ILoggerOutputConfig config)
    {
        if (!outputConfigurations.Any(o => o.Config == config))
            return;
        outputConfigurations = outputConfigurations.Where(o => o.Config != config).ToArray();
        if (
            config.DisableBuiltInOutput
            && builtInOutputConfiguration != null
            && !outputConfigurations.Any(o => o.Config.DisableBuiltInOutput)
        )
        {
            // Puts the kept entry back, with the output instance it had before.
            outputConfigurations = [.. outputConfigurations, builtInOutputConfiguration];
        }

        ChooseDefault();
    }

    private void RemoveBuiltIn() => outputConfigurations = outputConfigurations.Where(o => o != builtInOutputConfiguration).ToArray();

    /// <summary>
    /// The first config that replaces the built-in output becomes the default.
    /// </summary>
    private void ChooseDefault() =>
        defaultOutputConfiguration = Array.Find(outputConfigurations, o => o.Config.DisableBuiltInOutput) ?? builtInOutputConfiguration;

    private ILoggerOutput? GetOrCreateOutput(Type? type)
    {
        if (type == null || type.IsAbstract || !typeof(ILoggerOutput).IsAssignableFrom(type))
            return null;
        // Configs with the same output type share one instance.
        var sharing = Array.Find(outputConfigurations, o => o.Config.OutputProviderType == type);
        return sharing?.Output ?? ReflectionUtility.CreateInstance(type) as ILoggerOutput;
    }

    private CategoryConfig[] SortCategories(ILoggerOutputConfig config)
    {
        if (config.Categories == null)
            return [];
        var duplicates = config
            .Categories.GroupBy(c => c.category, StringComparer.Ordinal)
            .Where(g => g.Count() > 1)
            .Select(g => g.Key)
            .ToList();
        if (duplicates.Count > 0)
        {
            Log(
                $"Output config '{config.GetType().FullName}' contains duplicate categories:\n{string.Join('\n', duplicates)}\n"
                    + "First found category will be used and duplicates will be removed. "
                    + "Remove duplicates from config to get rid of this warning.",
                0,
                Severity.Warning
            );
        }

        // More dots mean a more specific category: "A.B.C" comes before "A.B".
        return config
            .Categories.DistinctBy(c => c.category, StringComparer.Ordinal)
            .OrderByDescending(c => c.category.Count(character => character == '.'))
            .ToArray();
    }
}
