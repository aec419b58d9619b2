namespace KyrraSDK;

/// <summary>A Discord mission and whether its reward was claimed.</summary>
public class UserMission
{
    public bool claimed;
    public EventData discordEvent = new();
}
