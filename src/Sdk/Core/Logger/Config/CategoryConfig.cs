namespace Norvella.FilteredLogger.Config;

/// <summary>What is written of the messages from one namespace, type or method.</summary>
public sealed class CategoryConfig
{
    /// <summary>Every bit, so that severities yet to come pass too.</summary>
    public const Severity EverySeverity = (Severity)int.MaxValue;

    /// <summary>A dotted beginning of "Namespace.Type.Method".</summary>
    public string category = "";
    public Severity logTypeFilter = EverySeverity;
    public uint minimumPriority;
    public bool readOnlyCategory;

    public static Severity EvaluateSeverityFilter(bool info, bool warning, bool error) =>
        (info ? Severity.Info : 0) | (warning ? Severity.Warning : 0) | (error ? Severity.Error : 0);

    /// <param name="switches">Info, warning and error, in this order.</param>
    public static Severity EvaluateSeverityFilter(bool[] switches) => EvaluateSeverityFilter(switches[0], switches[1], switches[2]);
}
