/// <summary>Sound and privacy.</summary>
public sealed class UISettingsScreen : UIBaseScreen
{
    public UIMuteButton muteButton = null!;

    public void OnPrivacyPolicyClicked() { } // TODO

    public void OnTermsOfUseClicked() { } // TODO
}
