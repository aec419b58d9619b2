namespace KyrraSDK;

/// <summary>What an opened loot box held.</summary>
public class LootBoxReward
{
    public Reward reward = new();
}
