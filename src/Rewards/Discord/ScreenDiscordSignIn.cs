/*
 * Runs a screen that shows progress towards a play-time mission and, once it can be claimed, a
 * code to copy. Show starts getEventData, which checks for a new day, waits for the rate limit,
 * loads the missions and hands them to ShowMissions; that picks one of three layouts, and the
 * claimable one continues with GetCode. Opening the invite sets a static flag, and returning to
 * the app then lets OnFrame reopen the screen as soon as canOpen permits. The daily counters
 * belong to KyrraSDK, whose play-time loop also calls RefreshNewDay.
 */
using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>Shows the daily play-time mission and the code that it unlocks. It also resets the daily counters.</summary>
public sealed class ScreenDiscordSignIn : BaseUIScreen
{
    /// <summary>
    /// Longer than the rate limit of 5 that GetCode passes with its request, so that a retry is not
    /// refused because of the attempt before it.
    /// </summary>
    private const int CodeRetrySeconds = 6;

    private static readonly PerHost<bool> inviteOpened = new();

    /// <summary>Opens the invite.</summary>
    public Button Verifybutton = null!;

    public Button copybutton = null!;
    public ProgressBar progressSlider = null!;
    public SceneObject inProgressSetup = null!;
    public SceneObject redeemSetup = null!;
    public SceneObject claimedSetup = null!;
    public SceneObject flameSetup = null!;
    public SceneObject loadingSetup = null!;
    public SceneObject codeSetup = null!;
    public SceneObject codeLockedSetup = null!;
    public SceneObject codeUnLockedSetup = null!;
    public Label codeText = null!;
    public Label maxTimeText = null!;
    public Label copyText = null!;
    public Label descriptionText = null!;

    /// <summary>
    /// The caption the copy button had at creation. getEventData restores it, because OnClickCopy
    /// overwrites it with "COPIED".
    /// </summary>
    private string copyCaption = "";

    /// <summary>Whether the player is back from the invite and the screen has not reopened yet.</summary>
    private bool hasReturned;

    public static ScreenDiscordSignIn? instance => SceneSingleton<ScreenDiscordSignIn>.Current;

    /// <summary>Whether the invite link was opened. If so, the screen reopens when the player returns to the game.</summary>
    public static bool wentToDiscord
    {
        get => inviteOpened.Value;
        private set => inviteOpened.Value = value;
    }

    /// <summary>The start of the last mission day that this client has seen, as the server formatted it.</summary>
    private static string lastResetTimeString
    {
        get => Preferences.GetText("KyrraSDK.discordLastResetTime");
        set => Preferences.SetText("KyrraSDK.discordLastResetTime", value);
    }

    public override void Show(bool instant)
    {
        base.Show(true);
        getEventData();
    }

    /// <summary>Resets the daily counters when the server has started a new day.</summary>
    public async Task<bool> RefreshNewDay()
    {
        var result = await RequestHandler.DoGet("discord/shouldStartNewDay", 1);
        // A failed request or a reply without lastReset gives no evidence of a new day, so the
        // counters stay as they are.
        if (!result.success || result.response["lastReset"] is not { } lastReset)
            return true;
        // The day is compared as the server's own text, without parsing a date. Any different text
        // counts as a new day.
        if (lastReset.Kind == JsonKind.Text && lastReset.AsText == lastResetTimeString)
            return true;
        KyrraSDK.gameTimerDiscordDailyTimer = 0;
        KyrraSDK.gameTimerDiscordDaily = 0;
        lastResetTimeString = lastReset.AsText;
        return true;
    }

    public void OnClickSignIn()
    {
        // Set before the link opens, so that the flag is already there when the app regains focus.
        wentToDiscord = true;
        Links.Open(KyrraSettings.Required.discordInviteUrl);
    }

    public void OnClickCopy()
    {
        Clipboard.Text = codeText.Text;
        copyText.Text = "COPIED";
    }

    protected override void OnCreated()
    {
        SceneSingleton<ScreenDiscordSignIn>.Current = this;
        base.OnCreated();
        copyCaption = copyText.Text;
        Verifybutton.Clicked.Add(OnClickSignIn);
        copybutton.Clicked.Add(OnClickCopy);
        // The event holds a reference to this screen until OnDestroyed unsubscribes.
        App.FocusRegained += OnReturned;
    }

    protected override void OnDestroyed()
    {
        App.FocusRegained -= OnReturned;
        base.OnDestroyed();
    }

    /// <summary>
    /// canOpen may refuse at the moment the player returns, so the pending reopening is tried again
    /// on each frame.
    /// </summary>
    protected override void OnFrame() => ReopenWhenAllowed();

    protected override void OnAppPause(bool paused)
    {
        if (!paused)
            OnReturned();
    }

    private static void SetActive(bool isActive, params ReadOnlySpan<SceneObject> objects)
    {
        foreach (var item in objects)
            item.SetActive(isActive);
    }

    private void OnReturned()
    {
        // Both a regained focus and the end of a pause lead here. If the first has already
        // reopened the screen, wentToDiscord is false by then and the second does nothing.
        hasReturned = wentToDiscord;
        ReopenWhenAllowed();
    }

    private void ReopenWhenAllowed()
    {
        if (!hasReturned || !canOpen())
            return;
        // Both flags are cleared before Show, so one visit to the invite reopens the screen once.
        hasReturned = false;
        wentToDiscord = false;
        Show(false);
    }

    private async void getEventData()
    {
        // Hides what an earlier showing left visible. codeSetup and flameSetup are not in the list
        // because each branch of ShowMissions sets them.
        SetActive(false, inProgressSetup, redeemSetup, codeLockedSetup, codeUnLockedSetup, claimedSetup);
        loadingSetup.SetActive(true);
        copyText.Text = copyCaption;
        await RefreshNewDay();
        // Wait for the rate limit; otherwise reopening the screen quickly would fail the request and close the screen.
        await RequestHandler.WaitForRateLimit(RequestHandler.RequestType.POST, EventData.MissionsPath);
        var missions = await EventData.GetDiscordEvents();
        // The screen may have been destroyed during the awaits above, and its labels and objects
        // must not be used then.
        if (!this.IsAlive())
            return;
        if (missions is { Count: > 0 })
        {
            ShowMissions(missions);
            return;
        }

        inProgressSetup.SetActive(true);
        descriptionText.Text = "an error occured, please try again shortly";
        // The player may have closed the panel while the request ran, so the failure message
        // appears only if it is still active.
        if (panel.IsActive)
            KyrraUIMessage.ShowFailure();
        Hide(true);
    }

    private void ShowMissions(List<EventData> missions)
    {
        loadingSetup.SetActive(false);
        var minutes = missions[0].parameters.playTime;
        descriptionText.Text = $"Play for <color=#FF7020>{minutes} Minutes </color>& earn \n Kyry Flames";
        // Seconds played divided by seconds required: 900 seconds of a 30-minute mission give 900
        // / 1800 = 0.5. A mission of 0 minutes gives 0 instead of a division by zero.
        progressSlider.Value = minutes > 0 ? KyrraSDK.gameTimerDiscordDaily / (minutes * 60f) : 0;
        maxTimeText.Text = $"{minutes}";
        // A claimable mission takes precedence: with one mission claimed and another ready to
        // claim, the code is shown rather than the claimed layout.
        if (missions.Exists(static mission => mission.canClaim && !mission.claimed))
        {
            SetActive(true, redeemSetup, codeUnLockedSetup, codeSetup, flameSetup);
            codeText.Text = "loading...";
            // OnClickCopy copies whatever codeText shows, so the button stays disabled until
            // GetCode has replaced "loading...".
            copybutton.Interactable = false;
            GetCode();
        }
        else if (missions.Exists(static mission => mission.claimed))
        {
            claimedSetup.SetActive(true);
            SetActive(false, codeSetup, flameSetup);
        }
        else
        {
            SetActive(true, codeSetup, flameSetup, inProgressSetup, codeLockedSetup);
            EngineLog.Info($"Got data: {missions.Count}");
        }
    }

    private async void GetCode()
    {
        var result = await RequestHandler.DoPost("discord/code", JsonBody.Of(JsonBody.GameId), 5);
        if (!result.success)
        {
            // Tries again after each failure until a request succeeds; meanwhile the text stays
            // "loading..." and the copy button disabled.
            this.After(CodeRetrySeconds, GetCode);
            return;
        }

        codeText.SetPlainText(result.response["code"]?.AsText);
        copybutton.Interactable = true;
    }
}
