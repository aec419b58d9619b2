namespace Norvella;

public sealed class DiagnosticsConfig : ConfigNode
{
    public const string ConfigKey = "diagnostics";

    /// <summary>Whether programming errors are thrown instead of logged; see <see cref="Exceptions"/>.</summary>
    public bool throwExceptions = true;

    public override string Key => ConfigKey;
}
