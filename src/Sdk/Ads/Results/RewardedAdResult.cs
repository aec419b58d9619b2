/*
 * Adds the earned reward to the shared result and replaces the base text with one that includes
 * it.
 */
namespace Norvella.Advertisements;

public class RewardedAdResult(string? placement) : AdResultBase(placement), IRewardedAdResult
{
    public bool WasRewarded { get; set; }

    public override string ToString() =>
        $"Result: WasSuccess: {WasSuccess} WasRewarded: {WasRewarded} Type: {GetType().Name} Provider: {ProviderType?.Name ?? "null"}  ";
}
