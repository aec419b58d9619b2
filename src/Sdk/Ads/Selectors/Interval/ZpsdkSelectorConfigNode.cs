namespace Norvella.Advertisements.Selectors;

/// <summary>Settings of the interval selector. Remote values apply only to units whose configuration here is not null.</summary>
public sealed class ZpsdkSelectorConfigNode : ConfigNode
{
    public const string ConfigKey = "ZpsdkSelectorConfigNode";

    public bool importFirebaseConfig = true;

    /// <summary>How long a selection waits for a running import.</summary>
    public int firebaseConfigWaitTimeoutMs = 10000;
    public ZpsdkSelectorAdUnitConfig? interstitialConfiguration;
    public ZpsdkSelectorAdUnitConfig? rewardedVideoConfiguration;
    public ZpsdkSelectorAdUnitConfig? bannerConfiguration;

    /// <summary>Milliseconds between two selection cycles.</summary>
    public int waitBeforeRetry = 100;

    public override string Key => ConfigKey;

    /// <returns>The unit's name as used in remote keys and logs, and its settings; nulls for an unsupported unit.</returns>
    internal (string? Name, ZpsdkSelectorAdUnitConfig? Config) UnitOf<T>() =>
        typeof(T) == typeof(IInterstitialAdResult) ? ("Interstitial", interstitialConfiguration)
        : typeof(T) == typeof(IRewardedAdResult) ? ("Rewarded", rewardedVideoConfiguration)
        : typeof(T) == typeof(IBannerAdResult) ? ("Banner", bannerConfiguration)
        : (null, null);
}
