namespace KyrraSDK;

/// <summary>A mission that the player has completed.</summary>
public class EventStatus
{
    public string id = "";
    public string eventId = "";
    public bool claimed;
}
