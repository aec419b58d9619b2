namespace KyrraSDK.UI;

/// <summary>The widget that shows how full the piggy bank is and offers to break it.</summary>
public sealed class PiggyBankProgress : ServerDataListener<PiggyBankGet>
{
    public const string GuestText = "Fills while you play.";

    private const double DefaultMinutes = 60;

    public ProgressBar slider = null!;
    public Label sliderText = null!;
    public Button breakButton = null!;
    public Button signInButton = null!;

    /// <summary>The minutes of play that fill an empty pig.</summary>
    private static float TargetMinutes =>
        (float)(UserDataManager.GetCurrentData<PublicSettingsData>()?.minTotalPlayTime is { } set and not 0 ? set : DefaultMinutes);

    /// <summary>How full the piggy bank is, where 1 is full.</summary>
    public static float FillOf(PiggyBankGet pig) => (TargetMinutes - (float)pig.playTimeLeft) / TargetMinutes;

    public override void OnRefresh(PiggyBankGet data)
    {
        signInButton.Object.SetActive(!PlayerAPI.hasKyrraID);
        if (!PlayerAPI.hasKyrraID)
        {
            signInButton.SetListener(KyrraUIMessage.ShowSignIn);
            return;
        }

        slider.Object.SetActive(!data.canClaim);
        breakButton.Object.SetActive(data.canClaim);
        breakButton.SetListener(OnClickBreak);
        EngineLog.Detail($"play time left: {data.playTimeLeft}");
        slider.Value = FillOf(data);
        sliderText.Text =
            data.canClaim || data.canClaimAfter <= 0
                ? $"Play for {Math.Max(1, Math.Floor(data.playTimeLeft))} more minutes to break"
                : $"Come back in {Math.Max(0.01, data.canClaimAfter):F2} hours to break again";
    }

    public void OnClickBreak()
    {
        if (Data is not { canClaim: true } || KyrraUIPiggyBank.instance is not { } screen || !KyrraUIMessage.RequireAccount())
            return;

        breakButton.Object.SetActive(false);
        RefreshData(true);
        screen.onClaimed = OnClaimed;
        screen.onCancelled = OnCancelled;
        screen.Show(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UserDataManager.ListenForData<User>(OnUserRefreshed);
    }

    protected override void OnEnabled()
    {
        UserDataManager.RefreshWhenAllowed<PiggyBankGet>();
        UserDataManager.RefreshData<PublicSettingsData>();
    }

    /// <summary>Redraws as soon as an account replaces a guest or the reverse, without waiting for the next piggy bank record.</summary>
    private void OnUserRefreshed(User user)
    {
        if (PlayerAPI.hasKyrraID != signInButton.Object.ActiveSelf)
            return;
        if (!PlayerAPI.hasKyrraID)
        {
            slider.Object.SetActive(false);
            breakButton.Object.SetActive(false);
            sliderText.Text = GuestText;
        }

        Refresh(null);
    }

    /// <summary>
    /// Shows an empty piggy bank immediately. The rate limit may delay the new record, and the old one still allows a claim.
    /// </summary>
    private void OnClaimed()
    {
        Refresh(new PiggyBankGet { playTimeLeft = TargetMinutes });
        sliderText.Text = "Getting a new piggy bank…";
    }

    private void OnCancelled() => Refresh(null);
}
