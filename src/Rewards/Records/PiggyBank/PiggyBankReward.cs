namespace KyrraSDK;

/// <summary>The prizes from a broken piggy bank.</summary>
public class PiggyBankReward
{
    /// <summary>The QRIX won.</summary>
    public double sparks;

    public List<PiggyBankRewardItem> items = [];
}
