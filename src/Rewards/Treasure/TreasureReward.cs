/*
 * Plain data held by TreasureRewardsList; UITreasureReward shows its displayName and imageUrl on a
 * page.
 */
namespace KyrraSDK;

/// <summary>One prize of a chest.</summary>
public class TreasureReward
{
    public string id = "";
    public string name = "";
    public string displayName = "";
    public double amount;
    public string prizeUrl = "";
    public string prizeCode = "";
    public string imageUrl = "";
}
