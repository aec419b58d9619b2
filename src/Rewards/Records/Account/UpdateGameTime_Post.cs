/// <summary>Reports play time with the current score.</summary>
public class UpdateGameTime_Post : ServerPost
{
    public override string GetRequestURL() => "updatePlayTime";

    public override JsonNode GetRequestBody() => JsonBody.Of(JsonBody.GameId, ("score", KyrraSDK.KyrraSDK.currentScore));

    public override string GetServerResponseEventName() => GetRequestURL();

    public override Dictionary<string, string> GetServerResponseEventData(bool success, JsonNode data) =>
        new() { ["gameID"] = KyrraSettings._GameID, ["totalPlayTime"] = data["totalPlayTime"]?.AsText ?? "" };
}
