/// <summary>Turns the daily spin.</summary>
public class DoDailySpin_Post : ServerPostSigned
{
    /// <summary>Reads the reward from a node whose text value is its JSON.</summary>
    public static DailySpinReward FromJSON(JsonNode node) => RecordDecoder.Decode<DailySpinReward>(JsonNode.Parse(node.AsText) ?? "");

    public override string GetRequestURL() => "userDailySpin";

    public override string GetServerResponseEventName() => GetRequestURL();

    public override Dictionary<string, string>? GetServerResponseEventData(bool success, JsonNode data) =>
        success ? new() { ["reward"] = data["reward"]?.AsText ?? "", ["newUserBalance"] = data["newUserBalance"]?.AsText ?? "" } : null;

    public class DailySpinReward
    {
        public double reward;
        public double newUserBalance;
    }
}
