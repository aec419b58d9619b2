/*
 * Fetches a promoted game's banner and store address in steps that each start the next. OnStarted
 * hides the panel and starts GetCrossPromo, which looks for an id once a second. SetUpCrossPromo
 * then requests the promotion, and ShowBanner reveals the panel when the image arrives. The steps
 * share the id and the store address through the public fields, and review mode ends the chain
 * before the request.
 */
namespace KyrraSDK.UI;

/// <summary>An animated banner for the game selected by remote config. It stays hidden until its image is downloaded.</summary>
public sealed class KyrraUICrossPromo : Component
{
    private const int RateLimit = 60;
    private const float RetrySeconds = 10;

    public SceneObject panel = null!;
    public RawImage gifDisplay = null!;
    public Button playButton = null!;
    public string crossPromoID = "";
    public string storeUrl = "";

    public void GetCrossPromo()
    {
        crossPromoID = RemoteValue.Find("CROSS_PROMO_ID") ?? "";
        this.After(1, crossPromoID == "" ? GetCrossPromo : SetUpCrossPromo);
    }

    public async void SetUpCrossPromo()
    {
        if (KyrraSettings.reviewMode)
            return;
        var result = await RequestHandler.DoGet(
            "cross-promo/" + RequestHandler.EscapeId(crossPromoID),
            RateLimit,
            isConnectionCheck: true,
            requiresLogin: false
        );
        if (!result.success)
        {
            EngineLog.Error("Cross Promo failed with id " + crossPromoID);
            // Retries with the same id for as long as requests fail, since crossPromoID is not
            // read from remote config again.
            this.After(RetrySeconds, SetUpCrossPromo);
            return;
        }

        storeUrl = result.response["storeUrl"]?.AsText ?? "";
        _ = ImageDownloader.DownloadIconImage(result.response["url"]?.AsText ?? "", ShowBanner, limit: false);
        playButton.SetListener(OnClickPlay);
    }

    public void OnClickPlay() => Links.Open(storeUrl);

    protected override void OnStarted()
    {
        GetCrossPromo();
        panel.SetActive(false);
    }

    private void ShowBanner(ImageDownloader.ImageData image)
    {
        // The download can finish after this component is gone.
        if (!this.IsAlive())
            return;
        panel.SetActive(true);
        if (image.IsGif)
            gifDisplay.DisplayImageData(image, 1, true);
    }
}
