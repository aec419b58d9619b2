namespace KyrraSDK;

/// <summary>The state of the player's piggy bank.</summary>
public class PiggyBankGet : ServerGet
{
    /// <summary>The QRIX in the piggy bank.</summary>
    public double sparks;

    public string lastClaim = "";
    public List<PiggyBankRewardItem> items = [];
    public bool canClaim;

    /// <summary>Minutes of play until the piggy bank is full.</summary>
    public double playTimeLeft;

    /// <summary>Hours of cooldown left after a claim, before the piggy bank starts filling again.</summary>
    public double canClaimAfter;

    public override string GetRequestURL() => "piggyBanks";
}
