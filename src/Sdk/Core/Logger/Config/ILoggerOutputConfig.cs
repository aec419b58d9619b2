namespace Norvella.FilteredLogger.Config;

/// <summary>An output and the filter in front of it.</summary>
public interface ILoggerOutputConfig
{
    /// <summary>Rules for messages of some callers; the most precise one that fits holds.</summary>
    IReadOnlyList<CategoryConfig>? Categories { get; }

    Severity TypeFilter { get; }

    Type? OutputProviderType { get; }

    /// <summary>Whether this configuration takes the place of the built-in engine console.</summary>
    bool DisableBuiltInOutput { get; }
}
