namespace KyrraSDK;

/// <summary>One prize of the piggy bank.</summary>
public class PiggyBankRewardItem
{
    /// <summary>"inGameCurrency", "avatar" or "giftCard".</summary>
    public string type = "";

    public PiggyBankAttribute attributes = new();
}
