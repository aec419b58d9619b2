namespace Driftrow.StandIns.Device;

/// <summary>Why the phone opened the app.</summary>
public sealed class Intent(string action, string? data)
{
    public string GetAction() => action;

    public string? GetDataString() => data;
}
