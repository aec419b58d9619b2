namespace KyrraSDK.UI;

/// <summary>An animated banner for the game selected by remote config. It stays hidden until its image is downloaded.</summary>
public sealed class KyrraUICrossPromo : Component
{
    private const int RequestWindow = 60;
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
        var answer = await RequestHandler.DoGet(
            "cross-promo/" + RequestHandler.EscapeId(crossPromoID),
            RequestWindow,
            isConnectionCheck: true,
            requiresLogin: false
        );
        if (!answer.success)
        {
            EngineLog.Error("Cross Promo failed with id " + crossPromoID);
            this.After(RetrySeconds, SetUpCrossPromo);
            return;
        }

        storeUrl = answer.response["storeUrl"]?.AsText ?? "";
        _ = ImageDownloader.DownloadIconImage(answer.response["url"]?.AsText ?? "", ShowBanner, limit: false);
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
        if (!this.IsAlive())
            return;
        panel.SetActive(true);
        if (image.IsGif)
            gifDisplay.DisplayImageData(image, 1, true);
    }
}
