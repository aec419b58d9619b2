namespace KyrraSDK.UI;

/// <summary>The card that opens the offer provider's support page.</summary>
public sealed class KyrraUIAdgemHelp : Component
{
    public Button target = null!;

    public void OnClickButton() =>
        Links.Open(KyrraSettings.Required.offerwallSupportUrl + Uri.EscapeDataString(PlayerAPI.currentUser?.id ?? ""));

    protected override void OnStarted() => target.Clicked.Add(OnClickButton);
}
