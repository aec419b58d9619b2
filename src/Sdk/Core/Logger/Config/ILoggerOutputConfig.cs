namespace Norvella.FilteredLogger.Config;

/// <summary>The configuration of a log output: its type and its filters.</summary>
public interface ILoggerOutputConfig
{
    /// <summary>Filters by caller; the most specific matching category applies.</summary>
    IReadOnlyList<CategoryConfig>? Categories { get; }

    Severity TypeFilter { get; }

    Type? OutputProviderType { get; }

    /// <summary>Whether this configuration replaces the built-in engine console output.</summary>
    bool DisableBuiltInOutput { get; }
}
