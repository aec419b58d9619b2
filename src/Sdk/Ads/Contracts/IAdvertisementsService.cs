namespace Norvella.Advertisements;

/// <summary>The ads of all units, by the kind of their results.</summary>
public interface IAdvertisementsService : ICoreService
{
    /// <summary>Called with every impression that was paid for.</summary>
    Action<IAdImpressionInfo>? AdImpression { get; set; }

    /// <summary>Called with true when an ad is about to cover the screen, and with false when it is gone.</summary>
    Action<bool>? FullscreenAdShown { get; set; }

    IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult;

    IAdUnitController<T>? GetController<T>()
        where T : class, IAdResult;
}
