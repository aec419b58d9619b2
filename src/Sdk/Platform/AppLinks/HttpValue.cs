namespace Norvella.AppLinks;

/// <summary>One parameter of a query.</summary>
internal sealed class HttpValue(string? key, string value)
{
    public string? Key { get; set; } = key;

    public string Value { get; set; } = value;
}
