using Norvella.Advertisements;
using Norvella.Advertisements.Events;

namespace Norvella.CrossPromo.AdvertisementsProvider.MoreGames;

/// <summary>The ad service's controller of the More Games page. An open page is shown again after a full-screen ad.</summary>
public sealed class MoreGamesController
    : AdUnitController<IMoreGamesAdResult>,
        ICrossPromoMoreGamesController,
        IAdEventHandler<FullscreenAdShownEvent>,
        IAdEventHandler<FullscreenAdHiddenEvent>
{
    private bool wasShown;

    public void OnAdEvent(FullscreenAdShownEvent adEvent)
    {
        wasShown = State == AdState.Showing;
        if (wasShown)
            (CurrentProvider as IHideableAdProvider)?.Hide();
    }

    public void OnAdEvent(FullscreenAdHiddenEvent adEvent)
    {
        if (wasShown)
            Show(currentPlacement);
    }

    protected override IMoreGamesAdResult GetDefaultResult() => new MoreGamesResult(currentPlacement);
}
