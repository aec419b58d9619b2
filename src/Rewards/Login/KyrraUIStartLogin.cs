namespace KyrraSDK.UI;

/// <summary>A small prompt for when the platform cannot be reached and nobody is logged in. A click retries the login.</summary>
public sealed class KyrraUIStartLogin : Component
{
    public Button button = null!;

    public void Show()
    {
        if (!PlayerAPI.isLoggedIn)
            Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    public void OnClickLogin()
    {
        if (ConnectionManager.isConnectedApi)
            PlayerAPI.LoginUser();
    }

    protected override void OnCreated()
    {
        ConnectionManager.onDisconnected += Show;
        ConnectionManager.onConnectedAPI += Hide;
        button.SetListener(OnClickLogin);
        // The HUD may appear after the first probe has been answered.
        if (!ConnectionManager.firstCheck || ConnectionManager.isConnectedApi || PlayerAPI.isLoggedIn)
            Hide();
    }

    protected override void OnDestroyed()
    {
        ConnectionManager.onDisconnected -= Show;
        ConnectionManager.onConnectedAPI -= Hide;
    }
}
