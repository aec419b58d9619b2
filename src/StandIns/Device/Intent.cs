namespace Driftrow.StandIns.Device;

/// <summary>The action and link with which the app was launched.</summary>
public sealed class Intent(string action, string? data)
{
    public string GetAction() => action;

    public string? GetDataString() => data;
}
