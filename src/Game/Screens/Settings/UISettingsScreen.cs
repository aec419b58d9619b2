using Norvella;
using Norvella.Privacy;

/// <summary>Sound, haptics and privacy.</summary>
public sealed class UISettingsScreen : UIBaseScreen
{
    public UIMuteButton muteButton = null!;

    public void OnPrivacyPolicyClicked() => OpenConsent();

    public void OnTermsOfUseClicked() => OpenConsent();

    protected override void OnStarted() => muteButton.CheckSound();

    /// <summary>Both are questions of the consent platform, which shows its own screen.</summary>
    private static void OpenConsent() => _ = Core.GetService<IConsentService>()?.OpenConsentManagementAsync();
}
