namespace KyrraSDK;

/// <summary>A list of Discord missions.</summary>
public class EventList
{
    public List<EventData> list = [];
}
