/*
 * Carries the data of one prize, filled from the JSON keys that match its field names;
 * LootBoxReward holds one.
 */
namespace KyrraSDK;

/// <summary>A prize in a loot box.</summary>
public class Reward : ServerGetListItem
{
    public string name = "";
    public float displayedProbability;
    public float probability;
    public float rewardAmount;
    public string lootBoxId = "";
    public string iconUrl = "";
    public string createdAt = "";
    public string updatedAt = "";
}
