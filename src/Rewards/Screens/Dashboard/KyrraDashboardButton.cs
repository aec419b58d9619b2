namespace KyrraSDK.UI;

/// <summary>Opens the platform's web dashboard in the browser.</summary>
public sealed class KyrraDashboardButton : Component
{
    public Button button = null!;

    public void OnClick() => Links.Open(KyrraSettings.Required.dashboardUrl);

    protected override void OnStarted() => button.Clicked.Add(OnClick);
}
