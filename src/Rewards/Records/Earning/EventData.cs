/*
 * Describes one Discord mission and fetches all missions with the player's progress.
 * GetDiscordEvents posts the game id, decodes a UserMissionList and merges each status into the
 * mission whose id equals its eventId. A failed request returns null at once and starts another
 * attempt 4 seconds later.
 */
namespace KyrraSDK;

/// <summary>One Discord mission.</summary>
public class EventData
{
    internal const string MissionsPath = "discord/getUserMissions";

    public string id = "";
    public string name = "";
    public string type = "";
    public EventParameters parameters = new();
    public string taskId = "";
    public string description = "";
    public bool autoComplete;
    public string category = "";
    public EventCategoryParameters categoryParameters = new();
    public bool claimed;
    public bool canClaim;

    /// <summary>Fetches the missions with the player's progress. On failure it returns null and schedules a retry.</summary>
    public static async Task<List<EventData>?> GetDiscordEvents()
    {
        var result = await RequestHandler.DoPost(MissionsPath, JsonBody.Of(JsonBody.GameId), 3);
        if (!result.success)
        {
            ScheduleRetry();
            return null;
        }

        var missions = RecordDecoder.Decode<UserMissionList>(result.response);
        foreach (var status in missions.allUserMissions)
        {
            // A status without a matching mission is skipped.
            if (missions.discordEvents.Find(candidate => candidate.id == status.eventId) is not { } mission)
                continue;
            mission.claimed = status.claimed;
            // A status stands for a completed mission, so an unclaimed one makes the mission
            // claimable. The |= keeps a true that came with the mission itself.
            mission.canClaim |= !status.claimed;
        }

        return missions.discordEvents;
    }

    private static void ScheduleRetry() => CInvoker.InvokeDelayed(static async () => await GetDiscordEvents(), 4);
}
