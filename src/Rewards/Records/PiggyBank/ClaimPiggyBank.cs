namespace KyrraSDK;

/// <summary>Breaks the piggy bank. The response is a <see cref="PiggyBankReward"/>.</summary>
public class ClaimPiggyBank : ServerPost
{
    public override string GetRequestURL() => "piggyBanks/" + KyrraSettings._GameID;
}
