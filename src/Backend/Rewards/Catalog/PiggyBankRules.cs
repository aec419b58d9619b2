namespace Driftrow.Backend.Rewards;

/// <summary>How long a piggy bank takes to fill, what it holds and how long it rests after it was broken.</summary>
public sealed record PiggyBankRules(double MinutesToFill, double Points, double DiscountPercent, double RestHours);
