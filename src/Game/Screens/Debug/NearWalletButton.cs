using KyrraSDK.WebRequests;

/// <summary>Opens the player's wallet on the rewards platform.</summary>
public sealed class NearWalletButton : Component
{
    private const int SecondsBetweenRequests = 30;

    /// <summary>Whether the button's visibility has already been decided.</summary>
    public bool fetching;

    public void OnClick() => OpenLink();

    public void Refresh()
    {
        fetching = true;
        Object.SetActive(SDKManager.RemoteConfig.isReady && SDKManager.RemoteConfig.GetParameter("SHOW_NEAR_BUTTON", false));
    }

    public async void OpenLink()
    {
        try
        {
            var answer = await RequestHandler.DoGet("wallet", SecondsBetweenRequests, isConnectionCheck: false, requiresLogin: true);
            if (answer.success && IsSafe(answer.response["link"]?.AsText, out var link))
                Links.Open(link.AbsoluteUri);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, this);
        }
    }

    protected override void OnCreated() => Get<Button>()?.Clicked.Add(OnClick);

    protected override void OnEnabled()
    {
        if (!fetching)
            Refresh();
    }

    /// <summary>Whether a link uses HTTPS, or HTTP on the loopback address. The wallet page handles money.</summary>
    private static bool IsSafe(string? address, out Uri link) =>
        Uri.TryCreate(address, UriKind.Absolute, out link!)
        && (link.Scheme == Uri.UriSchemeHttps || (link.Scheme == Uri.UriSchemeHttp && link.IsLoopback));
}
