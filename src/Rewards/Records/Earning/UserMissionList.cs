namespace KyrraSDK;

/// <summary>The Discord missions and the player's progress in them.</summary>
public class UserMissionList
{
    public List<EventData> discordEvents = [];
    public List<EventStatus> allUserMissions = [];
}
