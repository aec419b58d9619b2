namespace KyrraSDK.UI;

/// <summary>The screen with the five rewards pages. It opens only for a logged-in player, and never under store review.</summary>
public sealed class KyrraUIDashboard : BaseUIScreen
{
    public static KyrraUIDashboard? instance => SceneSingleton<KyrraUIDashboard>.Current;

    public override void Show(bool instant)
    {
        if (PlayerAPI.isLoggedIn && !KyrraSettings.reviewMode)
            base.Show(instant);
    }

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUIDashboard>.Current = this;
        base.OnCreated();
    }
}
