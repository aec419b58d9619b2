namespace Norvella.Advertisements;

/// <summary>Gives access to the controller of each ad unit, looked up by the unit's result type.</summary>
public interface IAdvertisementsService : ICoreService
{
    /// <summary>Called for every impression that earned revenue.</summary>
    Action<IAdImpressionInfo>? AdImpression { get; set; }

    /// <summary>Called with true when an ad is about to cover the screen, and with false when it is gone.</summary>
    Action<bool>? FullscreenAdShown { get; set; }

    IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult;

    IAdUnitController<T>? GetController<T>()
        where T : class, IAdResult;
}
