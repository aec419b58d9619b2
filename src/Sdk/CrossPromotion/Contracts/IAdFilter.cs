namespace Norvella.CrossPromo;

/// <summary>Keeps games that the player already has from being promoted.</summary>
public interface IAdFilter
{
    void Initialize();

    void Deinitialize();

    bool CanShowAd(IAdFilterArgs args);

    string? GetIosSchema(IAdFilterArgs args);

    bool IsTargetAppNotInstalled(IAdFilterArgs args);

    void AddToFilter(IAdFilterArgs args);
}
