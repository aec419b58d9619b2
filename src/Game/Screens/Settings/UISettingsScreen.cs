using Norvella;
using Norvella.Privacy;

/// <summary>Sound, haptics and privacy.</summary>
public sealed class UISettingsScreen : UIBaseScreen
{
    public UIMuteButton muteButton = null!;
    public SceneObject moreGamesButton = null!;

    public override void Show()
    {
        base.Show();
        muteButton.CheckSound();
    }

    public void OnPrivacyPolicyClicked() => OpenConsent();

    public void OnTermsOfUseClicked() => OpenConsent();

    protected override void OnStarted() => muteButton.CheckSound();

    /// <summary>Review mode comes with the remote values, possibly after the screen was built.</summary>
    protected override void OnFrame() => moreGamesButton.SetActive(!SDKManager.Manager.IsUnderReviewNow);

    /// <summary>Both are questions of the consent platform, which shows its own screen.</summary>
    private static void OpenConsent() => _ = Core.GetService<IConsentService>()?.OpenConsentManagementAsync();
}
