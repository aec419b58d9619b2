namespace Driftrow.StandIns.Device;

/// <summary>The advertising identifier, as the phone's client for it returns it.</summary>
public sealed class AdvertisingIdInfo(string id)
{
    public string GetId() => id;
}
