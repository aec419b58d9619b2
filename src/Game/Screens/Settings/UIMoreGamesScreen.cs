using System.Collections;
using Driftrow.Engine.Video;
using Norvella;
using Norvella.Advertisements;
using Norvella.CrossPromo;
using Norvella.CrossPromo.AdvertisementsProvider;

/// <summary>
/// Promotes the publisher's other games. It is destroyed on closing, so that no impressions are counted while it is hidden.
/// </summary>
public sealed class UIMoreGamesScreen : UIBaseScreen
{
    private const string Placement = "default";
    private const float RefillDelaySeconds = 1;

    public NativeAdVideoPlayer videoPlayer = null!;
    public InteractiveIconsUiOverlay overlay = null!;
    public IconContainer singleIcons = null!;
    public Button seeAll = null!;

    /// <summary>Shown in place of the video until one is available.</summary>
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
        // Pause behind a store sheet or the catalog, or each new video would count as an impression.
        videoPlayer.Get<VideoPlayer>()?.Enabled = isOnTop;
        placeholder.Object.SetActive(!videoPlayer.rawImage.Enabled);
        seeAll.Interactable = Catalog is { IsReady: true };
    }

    /// <summary>Fills the empty icon slots after a delay. A fresh install may still be downloading the icons.</summary>
    private IEnumerator FillEmptySlots()
    {
        yield return Wait.Until(() => overlay.IsPrepared);
        yield return Wait.RealSeconds(RefillDelaySeconds);
        overlay.FillEmptySlots();
        foreach (var icon in singleIcons.Icons.Where(static icon => !icon.IsVisible))
            icon.Show();
    }
}
