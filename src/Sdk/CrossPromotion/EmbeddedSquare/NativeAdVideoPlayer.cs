/*
 * Polls the service each frame for an embedded square and plays it into a texture that rawImage
 * displays. OnFrame obtains and shows the ad, OnAdShown makes the image visible, and OnAdHidden
 * resets the state so that a later frame can start another ad. Taps go to the ad's Click.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>Shows embedded squares on a raw image whenever one is available, and forwards taps to them.</summary>
public sealed class NativeAdVideoPlayer : Component, IPointerListener
{
    public string placement = "";
    public int renderTextureResolution = 512;
    public RawImage rawImage = null!;

    private Texture? renderTexture;
    private bool isShowingAd;

    /// <summary>A click has hidden the ad, so no other one follows until the component is enabled again.</summary>
    private bool isHiddenByClick;
    private bool isInOnDestroy;
    private EmbeddedSquare? currentAd;

    public string Placement => string.IsNullOrEmpty(placement) ? "default" : placement;

    void IPointerListener.OnPointerClick(PointerEvent pointer)
    {
        Log.Info("[CP] Clicked an ad");
        if (currentAd == null)
            return;
        currentAd.Click();
        // If the click hides the ad at once, OnAdHidden has already set currentAd to null during
        // the call. A click that only leads to the next video leaves it set, and the flag stays
        // false.
        isHiddenByClick = currentAd == null;
    }

    protected override void OnCreated()
    {
        renderTexture = new Texture(renderTextureResolution, renderTextureResolution);
        rawImage.Texture = renderTexture;
    }

    protected override void OnEnabled() => isHiddenByClick = false;

    protected override void OnFrame()
    {
        if (isShowingAd || isHiddenByClick)
            return;
        if (CrossPromoService.Current is not { } service || !service.IsAdAvailable(AdUnit.EmbeddedSquare, Placement))
            return;
        currentAd ??= service.GetAd<EmbeddedSquare>(Placement);
        if (currentAd == null)
            return;
        Log.Info("[CP] Show Ad");
        isShowingAd = true;
        // Subscribed before Show, which may raise Shown before it returns.
        currentAd.Shown += OnAdShown;
        currentAd.Show(renderTexture, Object, OnAdHidden);
    }

    protected override void OnDestroyed()
    {
        // Makes OnAdHidden, which Hide calls below, leave the fields and the image alone while
        // this method clears them.
        isInOnDestroy = true;
        if (currentAd != null)
        {
            currentAd.Shown -= OnAdShown;
            currentAd.Hide();
        }

        currentAd = null;
        rawImage.Texture = null;
        renderTexture = null;
    }

    private void OnAdShown()
    {
        // Shown is raised for each creative the ad plays, but the image has to be enabled only for
        // the first.
        currentAd!.Shown -= OnAdShown;
        rawImage.Enabled = true;
    }

    private void OnAdHidden(EmbeddedSquare ad)
    {
        if (!isInOnDestroy)
        {
            currentAd = null;
            isShowingAd = false;
            rawImage.Enabled = false;
        }
    }
}
