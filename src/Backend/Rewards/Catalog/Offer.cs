namespace Driftrow.Backend.Rewards;

/// <summary>A partner's offer. The client orders offers by <paramref name="EarningsPerClick"/>.</summary>
public sealed record Offer(
    string Id,
    string Name,
    string Description,
    IReadOnlyList<string> Steps,
    double Amount,
    double EarningsPerClick,
    string Picture
);
