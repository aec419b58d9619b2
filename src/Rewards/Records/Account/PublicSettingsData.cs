namespace KyrraSDK;

/// <summary>The platform's public settings.</summary>
public class PublicSettingsData : ServerGet
{
    public string companyEmail = "";
    public List<RewardAmount> dailyCoinOptions = [];
    public List<RewardAmount> dailySpinOptions = [];

    /// <summary>Minutes of play that fill the piggy bank.</summary>
    public double minTotalPlayTime;

    public float[] CoinOptions => dailyCoinOptions.ToFloatArray();

    public float[] SpinOptions => dailySpinOptions.ToFloatArray();

    public override string GetRequestURL() => "settings/public";

    public string Get_EmailString() => companyEmail;

    public void openEmail() => UrlHandler.HandleUrl("mailto:" + companyEmail);

    public void SubscribeButton_OpenEmail(Button button) => SubscribeButtonToEvent(button, openEmail);
}
