namespace KyrraSDK;

/// <summary>The state of the player's piggy bank.</summary>
public class PiggyBankGet : ServerGet
{
    /// <summary>The QRIX in it.</summary>
    public double sparks;

    public string lastClaim = "";
    public List<PiggyBankRewardItem> items = [];
    public bool canClaim;

    /// <summary>Minutes of play until it is full.</summary>
    public double playTimeLeft;

    /// <summary>Hours until it can be filled again after a claim.</summary>
    public double canClaimAfter;

    public override string GetRequestURL() => "piggyBanks";
}
