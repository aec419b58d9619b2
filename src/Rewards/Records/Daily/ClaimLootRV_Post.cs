/// <summary>Opens the loot box of a rewarded video.</summary>
public class ClaimLootRV_Post : ServerPost
{
    public override string GetRequestURL() => "rollLootBox";

    /// <summary>
    /// Leaves out the game id; IncludeGameId stays true, so UserDataManager adds it.
    /// </summary>
    public override JsonNode GetRequestBody() => JsonBody.Of(("type", "lootRv"));

    public override string GetServerResponseEventName() => "User_claimed_Rv_loot";

    /// <summary>
    /// Goes by the content and not by success: if "name" or "rewardAmount" is missing, the result
    /// is null and no event is sent.
    /// </summary>
    public override Dictionary<string, string>? GetServerResponseEventData(bool success, JsonNode data) =>
        data["name"] is { } name && data["rewardAmount"] is { } amount
            ? new() { ["rewardType"] = name.AsText, ["rewardAmount"] = amount.AsText }
            : null;
}
