namespace Norvella.Advertisements;

[AdUnitName("Rewarded")]
public interface IRewardedAdResult : IAdResult
{
    /// <summary>Whether the player watched long enough to earn the reward.</summary>
    bool WasRewarded { get; set; }
}
