namespace KyrraSDK;

/// <summary>What a claimed chest held.</summary>
public class TreasureRewardsList
{
    public string msg = "";
    public List<TreasureReward> prizes = [];
}
