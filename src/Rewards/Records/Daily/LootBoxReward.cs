namespace KyrraSDK;

/// <summary>The contents of an opened loot box.</summary>
public class LootBoxReward
{
    public Reward reward = new();
}
