using Norvella.Advertisements;

namespace Norvella.BusinessLogic;

/// <summary>Sends revenue events for ads and purchases, and records whether the player has ever paid.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IBusinessLogicService : ICoreService
{
    /// <summary>Tracks a paid impression that did not come through the ad service.</summary>
    void TrackCustomAdImpression(IAdImpressionInfo impression);

    /// <summary>Marks the player as a payer. The amount is not added to the lifetime revenue.</summary>
    void TrackCustomPurchase(double revenue, string currency, string contentId);

    IPurchaseDataSource PurchaseStatus { get; }
}
