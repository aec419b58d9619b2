namespace Driftrow.Backend.Rewards;

/// <summary>The stored state of a player's piggy bank.</summary>
internal sealed class PiggyBankState
{
    public double PlaySeconds { get; set; }

    public DateTimeOffset? LastClaim { get; set; }

    public int TimesBroken { get; set; }

    /// <summary>Whether the next claim also grants in-game currency. Only the test route sets it.</summary>
    public bool HoldsGameCurrency { get; set; }
}
