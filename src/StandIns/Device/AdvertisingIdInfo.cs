namespace Driftrow.StandIns.Device;

/// <summary>The result of a synchronous advertising id query.</summary>
public sealed class AdvertisingIdInfo(string id)
{
    public string GetId() => id;
}
