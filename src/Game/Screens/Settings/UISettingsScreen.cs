using Norvella;
using Norvella.Privacy;

/// <summary>The settings screen for sound, haptics and privacy.</summary>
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

    /// <summary>Checks review mode every frame, since the remote config may arrive after the screen was built.</summary>
    protected override void OnFrame() => moreGamesButton.SetActive(!SDKManager.Manager.reviewMode);

    /// <summary>Opens the consent platform's screen, which covers both the privacy policy and the terms of use.</summary>
    private static void OpenConsent() => _ = Core.GetService<IConsentService>()?.OpenConsentManagementAsync();
}
