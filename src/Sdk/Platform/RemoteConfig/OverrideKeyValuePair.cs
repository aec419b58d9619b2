namespace Norvella.Firebase;

/// <summary>A local value that replaces a fetched one.</summary>
public sealed class OverrideKeyValuePair
{
    public string key = "";
    public string value = "";
    public bool enabled = true;

    public bool Enabled => enabled && !string.IsNullOrEmpty(key);

    public override string ToString() => $"{key}: {value}{(Enabled ? "" : " (Disabled)")}";
}
