namespace KyrraSDK.UI;

/// <summary>
/// A small badge shown while the platform is unreachable and the player is not logged in. When the platform responds again, the badge
/// disappears and the login continues without a click.
/// </summary>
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
        // The first probe may have finished before the HUD is created.
        if (!ConnectionManager.firstCheck || ConnectionManager.isConnectedApi || PlayerAPI.isLoggedIn)
            Hide();
    }

    protected override void OnDestroyed()
    {
        ConnectionManager.onDisconnected -= Show;
        ConnectionManager.onConnectedAPI -= Hide;
    }
}
