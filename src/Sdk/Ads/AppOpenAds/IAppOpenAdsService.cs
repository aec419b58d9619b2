namespace Norvella.Advertisements.AppOpenAds;

/// <summary>Shows app-open ads when the player returns to the app.</summary>
[ServiceIdentifyingType]
public interface IAppOpenAdsService : ICoreService
{
    bool AdsDisabled { get; }

    bool AdsRemotelyDisabled { get; }

    bool IsAdReady { get; }

    IAppOpenAdsController? Controller { get; }

    void ResetConditions();

    void DisableAds(bool disable);

    void SetPlacement(string? placement);

    void ShowAdIfConditionsAreMet();

    void LoadAdIfConditionsAreMet();
}
