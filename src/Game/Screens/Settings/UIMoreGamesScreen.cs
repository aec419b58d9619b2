using System.Collections;
using Driftrow.Engine.Video;
using Norvella;
using Norvella.Advertisements;
using Norvella.CrossPromo;
using Norvella.CrossPromo.AdvertisementsProvider;

/// <summary>Promotes the publisher's other games. It exists only while it is open, so that no ad counts unseen.</summary>
public sealed class UIMoreGamesScreen : UIBaseScreen
{
    private const string Placement = "default";
    private const float SecondRoundSeconds = 1;

    public NativeAdVideoPlayer film = null!;
    public InteractiveIconsUiOverlay overlay = null!;
    public IconContainer singleIcons = null!;
    public Button seeAll = null!;

    /// <summary>Stands in for the film while there is none.</summary>
    public UiElement placeholder = null!;

    private static ICrossPromoMoreGamesController? Catalog => Core.GetService<IAdvertisementsService>()?.GetCrossPromoMoreGamesController();

    public void OnSeeAllClicked()
    {
        if (Catalog is { IsReady: true } catalog)
            catalog.Show(Placement);
    }

    public override void OnHideAnimationFinished()
    {
        base.OnHideAnimationFinished();
        Scenes.Destroy(Object);
    }

    public override void HideInstant()
    {
        base.HideInstant();
        Scenes.Destroy(Object);
    }

    protected override void OnStarted()
    {
        if (Catalog is { IsReady: false } catalog)
            catalog.Prepare(Placement);
        StartRoutine(FillEmptySlots());
    }

    protected override void OnFrame()
    {
        var isOnTop = Host.Current.Get<OpenScreens>().Top == this;
        // Behind a store sheet or the catalog, each new film would count as seen.
        film.Get<VideoPlayer>()?.Enabled = isOnTop;
        placeholder.Object.SetActive(!film.rawImage.Enabled);
        seeAll.Interactable = Catalog is { IsReady: true };
    }

    /// <summary>On a fresh install only one icon is downloaded in advance; asking for five fetches the others.</summary>
    private IEnumerator FillEmptySlots()
    {
        yield return Wait.Until(() => overlay.IsPrepared);
        yield return Wait.RealSeconds(SecondRoundSeconds);
        overlay.FillEmptySlots();
        foreach (var icon in singleIcons.Icons.Where(static icon => !icon.IsVisible))
            icon.Show();
    }
}
