/// <summary>Requests the points for a harvest.</summary>
public class EarnCoins_Post : ServerPostSigned
{
    public override string GetRequestURL() => "earn";

    public override JsonNode GetRequestBody() => GameId;

    public override string GetServerResponseEventName() => "Earn";

    /// <summary>
    /// A failure gives an empty dictionary and not null, so TrackServerResponseEvent still sends
    /// the "Earn" event, only without parameters.
    /// </summary>
    public override Dictionary<string, string> GetServerResponseEventData(bool success, JsonNode data) =>
        success ? new() { ["gameId"] = KyrraSettings._GameID, ["amount"] = data["amount"]?.AsText ?? "" } : [];
}
