/// <summary>Performs the daily spin.</summary>
public class DoDailySpin_Post : ServerPostSigned
{
    /// <summary>Parses the reward from a string node that contains its JSON.</summary>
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
