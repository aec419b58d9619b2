namespace KyrraSDK;

/// <summary>The prizes of a claimed chest.</summary>
public class TreasureRewardsList
{
    public string msg = "";
    public List<TreasureReward> prizes = [];
}
