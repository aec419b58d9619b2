namespace Driftrow.Backend.Rewards;

/// <summary>The piggy bank's fill time, its rewards and its cooldown after a claim.</summary>
public sealed record PiggyBankRules(double MinutesToFill, double Points, double DiscountPercent, double RestHours);
