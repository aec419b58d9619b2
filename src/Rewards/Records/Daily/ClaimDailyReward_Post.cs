/*
 * Posts only the game id to "dailyReward", signed with a one-time key, and reports a successful
 * claim to analytics.
 */
namespace KyrraSDK;

/// <summary>Claims the reward of a daily rewarded video.</summary>
public class ClaimDailyReward_Post : ServerPostSigned
{
    public override string GetRequestURL() => "dailyReward";

    public override JsonNode GetRequestBody() => GameId;

    public override string GetServerResponseEventName() => "User_Rolled_Daily_reward";

    /// <summary>
    /// The total comes from the current User record, not from this response, and is 0 when there is
    /// none.
    /// </summary>
    public override Dictionary<string, string>? GetServerResponseEventData(bool success, JsonNode data) =>
        success
            ? new()
            {
                ["totalAmount"] = $"{UserDataManager.GetCurrentData<User>()?.balance ?? 0}",
                ["rolledAmount"] = $"{data["rolledAmount"]?.AsFloat ?? 0}",
            }
            : null;
}
