namespace Norvella.FilteredLogger.Config;

/// <summary>The log filter for messages from one namespace, type or method.</summary>
public sealed class CategoryConfig
{
    /// <summary>All bits set, so that severities added later pass too.</summary>
    public const Severity EverySeverity = (Severity)int.MaxValue;

    /// <summary>A dot-separated prefix of "Namespace.Type.Method".</summary>
    public string category = "";
    public Severity logTypeFilter = EverySeverity;
    public uint minimumPriority;
    public bool readOnlyCategory;

    public static Severity EvaluateSeverityFilter(bool info, bool warning, bool error) =>
        (info ? Severity.Info : 0) | (warning ? Severity.Warning : 0) | (error ? Severity.Error : 0);

    /// <param name="switches">Info, warning and error, in this order.</param>
    public static Severity EvaluateSeverityFilter(bool[] switches) => EvaluateSeverityFilter(switches[0], switches[1], switches[2]);
}
