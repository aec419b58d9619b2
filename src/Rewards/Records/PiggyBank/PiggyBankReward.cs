namespace KyrraSDK;

/// <summary>What a broken piggy bank held.</summary>
public class PiggyBankReward
{
    /// <summary>The QRIX won.</summary>
    public double sparks;

    public List<PiggyBankRewardItem> items = [];
}
