/*
 * Sends each message to the registered outputs, every one with its own filter. The Log methods and
 * LogFormat loop over outputConfigurations, ask Accepts for each entry and pass what it lets
 * through to Write. Accepts checks the severity first, then the category rule that best fits the
 * caller, whose categories are looked up only when needed. AddConfig and RemoveConfig change the
 * list and keep the built-in output out of it while another config replaces it. CanDisplayLog runs
 * the same filter without writing.
 */
using Driftrow.Engine;
using Norvella.FilteredLogger.Config;
using Norvella.FilteredLogger.Output;
using Norvella.Utility;

namespace Norvella.FilteredLogger;

/// <summary>Writes each message to every output whose filter accepts it.</summary>
public sealed class Logger
{
    // Copy-on-write, so that other threads can log while the outputs change.
    private volatile OutputConfiguration[] outputConfigurations = [];
    /// <summary>
    /// Kept after its removal from the list, so that RemoveConfig can bring it back. Stays null in
    /// a logger created from a single config.
    /// </summary>
    private OutputConfiguration? builtInOutputConfiguration;
    /// <summary>
    /// The entry that CanDisplayLog asks if no config is given. Null counts as accepting.
    /// </summary>
    private OutputConfiguration? defaultOutputConfiguration;

    public Logger()
    {
        // Fills the list through this unfinished logger, so AddConfig has to work while the
        // built-in entry is still unknown.
        AutogenerateCategories = LoggerOutputInitializer.AddOutputs(this);
        // The entry must be found before it is removed. Until here RemoveBuiltIn compared with
        // null and removed nothing, so the removal is repeated below.
        builtInOutputConfiguration = Array.Find(outputConfigurations, o => o.Config is BuiltInOutputConfig);
        if (outputConfigurations.Any(o => o.Config.DisableBuiltInOutput))
            RemoveBuiltIn();
    }

    /// <summary>Creates a logger with a single output, without searching for output loaders.</summary>
    public Logger(ILoggerOutputConfig config) => AddConfig(config);

    /// <summary>Whether a message's categories are derived from the call stack. If not, the category filters don't apply.</summary>
    public bool AutogenerateCategories { get; set; }

    public bool CanDisplayLog(uint priority, Severity severity, ref string[]? categories) =>
        Accepts(defaultOutputConfiguration, priority, severity, ref categories);

    public bool CanDisplayLog(ILoggerOutputConfig config, uint priority, Severity severity, ref string[]? categories) =>
        Accepts(Array.Find(outputConfigurations, o => o.Config == config), priority, severity, ref categories);

    /// <summary>
    /// Doesn't check for a missing output, since there is no text to build and Write ignores a null
    /// output.
    /// </summary>
    public void Log(object? message, uint priority, Severity severity, EngineObject? context = null)
    {
        // Null means not looked up yet. The first entry that needs the categories fills them in
        // for the rest.
        string[]? categories = null;
        // The loop reads the field once and keeps that array, even if a config is added or removed
        // meanwhile.
        foreach (var entry in outputConfigurations)
        {
            if (Accepts(entry, priority, severity, ref categories))
                Write(entry, message, priority, severity, context);
        }
    }

    public void Log(Func<string> builder, uint priority, Severity severity, EngineObject? context = null)
    {
        string[]? categories = null;
        foreach (var entry in outputConfigurations)
        {
            // The output is checked first, so an entry without one causes neither a stack walk nor
            // a call of the builder.
            if (entry.Output != null && Accepts(entry, priority, severity, ref categories))
            {
                Write(entry, builder(), priority, severity, context);
            }
        }
    }

    public void LogFormat(in MessageArgs message, uint priority, Severity severity, EngineObject? context = null)
    {
        string[]? categories = null;
        foreach (var entry in outputConfigurations)
        {
            if (entry.Output != null && Accepts(entry, priority, severity, ref categories))
            {
                // GetMessage is called anew for each accepting output.
                Write(entry, message.GetMessage(), priority, severity, context);
            }
        }
    }

    public void AddConfig(ILoggerOutputConfig config)
    {
        if (outputConfigurations.Any(o => o.Config == config))
        {
            Log("You are trying to load already loaded config.", 0, Severity.Warning);
            return;
        }

        var entry = new OutputConfiguration(config, GetOrCreateOutput(config.OutputProviderType), SortCategories(config));
        // Happens after the entry is created, while the built-in entry was still there to share
        // its output.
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
        // The built-in output returns only when the last config that replaces it is gone: with two
        // of them, removing one changes nothing here.
        if (
            config.DisableBuiltInOutput
            && builtInOutputConfiguration != null
            && !outputConfigurations.Any(o => o.Config.DisableBuiltInOutput)
        )
        {
            outputConfigurations = [.. outputConfigurations, builtInOutputConfiguration];
        }

        ChooseDefault();
    }

    /// <summary>
    /// Decides whether one entry takes a message. The categories are passed by reference, so a
    /// lookup made for one entry serves the following ones.
    /// </summary>
    private bool Accepts(OutputConfiguration? entry, uint priority, Severity severity, ref string[]? categories)
    {
        if (entry == null)
            return true;
        // A category rule can only narrow this filter: a severity missing here is rejected
        // whatever the rule allows.
        if ((severity & entry.Config.TypeFilter) == 0)
            return false;
        if (entry.SortedCategories.Length == 0)
            return true;
        // Walking the stack is expensive: do it at most once per message, and only for outputs with category filters.
        if (categories == null && AutogenerateCategories)
            categories = CallerCategories.Find();
        // Null if AutogenerateCategories is off, empty if no caller was found or the asker wants
        // no category check. The rules can't be matched then, so the message passes.
        if (categories is not { Length: > 0 } callers)
            return true;
        // Rules are sorted with the most specific first, so the first match applies: for the
        // caller "A.B.C.D", "A.B.C" wins over "A.B".
        var rule = Array.Find(entry.SortedCategories, c => callers.Contains(c.category, StringComparer.Ordinal));
        // A caller without a rule passes. The minimum is inclusive: with minimumPriority 2,
        // priority 2 passes and 1 doesn't.
        return rule == null || ((severity & rule.logTypeFilter) != 0 && priority >= rule.minimumPriority);
    }

    private static void Write(OutputConfiguration entry, object? message, uint priority, Severity severity, EngineObject? context)
    {
        // Outputs have a separate overload for messages with a context, so that one isn't called
        // with null.
        if (context == null)
            entry.Output?.Log(message, priority, severity);
        else
            entry.Output?.Log(message, priority, severity, context);
    }

    private ILoggerOutput? GetOrCreateOutput(Type? type)
    {
        // An unusable type gives an entry without an output. It writes nothing, but CanDisplayLog
        // can still evaluate its filters.
        if (type == null || type.IsAbstract || !typeof(ILoggerOutput).IsAssignableFrom(type))
            return null;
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
        // Only warns; the duplicates are dropped below, where DistinctBy keeps the first of each
        // name.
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

        // Accepts relies on this order. Categories that match one caller are prefixes of the same
        // name, so the one with more dots is the longer.
        return config
            .Categories.DistinctBy(c => c.category, StringComparer.Ordinal)
            .OrderByDescending(c => c.category.Count(character => character == '.'))
            .ToArray();
    }

    private void RemoveBuiltIn() => outputConfigurations = outputConfigurations.Where(o => o != builtInOutputConfiguration).ToArray();

    /// <summary>
    /// Has to run after each change of the list, or CanDisplayLog could ask an entry that was
    /// removed.
    /// </summary>
    private void ChooseDefault() =>
        defaultOutputConfiguration = Array.Find(outputConfigurations, o => o.Config.DisableBuiltInOutput) ?? builtInOutputConfiguration;
}
