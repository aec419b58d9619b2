namespace Driftrow.Backend.Rewards;

/// <summary>A player's present piggy bank.</summary>
internal sealed class PiggyBankState
{
    public double PlaySeconds { get; set; }

    public DateTimeOffset? LastClaim { get; set; }

    public int TimesBroken { get; set; }

    /// <summary>Set by the test route only.</summary>
    public bool HoldsGameCurrency { get; set; }
}
