/*
 * Posts a raffle entry to userRewards and names its response event enter_reward; on success the
 * event data carries the raffle's id, on failure it is null.
 */
namespace KyrraSDK;

/// <summary>Enters a raffle.</summary>
public class EnterReward_Post(string id) : ServerPost
{
    public string rewardId = id;

    public EnterReward_Post()
        : this("") { }

    public override string GetRequestURL() => "userRewards";

    public override string GetServerResponseEventName() => "enter_reward";

    public override Dictionary<string, string>? GetServerResponseEventData(bool success, JsonNode data) =>
        success ? new() { ["reward_id"] = rewardId } : null;
}
