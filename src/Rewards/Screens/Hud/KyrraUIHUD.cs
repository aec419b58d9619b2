/*
 * Controls when the HUD's buttons are visible, what the dashboard button opens, and the gems that
 * fly when the balance grows. OnCreated starts two remote visibility checks, which retry until
 * their key exists and then call GetReviewMode, so that hiding for a review comes last. Login
 * failures and user records set openScreen, the action behind the dashboard button. A user record
 * with a gain also leads from OnRefresh through AddCoinsFX and SpawnGem to AnimateCoin, which
 * moves each gem.
 */
using System.Collections;
using KyrraSDK.Bridge;

namespace KyrraSDK.UI;

/// <summary>The rewards client's part of the HUD: the dashboard button, the Discord button, and gems that fly to the balance.</summary>
public sealed class KyrraUIHUD : ServerDataListener<User>
{
    private const int MaxGems = 15;
    private const float GemInterval = 0.1f;
    private const float GemDistanceFromCamera = 10;

    public Transform gemTarget = null!;
    public Template gemUI = null!;
    public Animator? profileBox;
    public SceneObject panel = null!;
    public Button discordButton = null!;
    public Button dashboardViewButton = null!;

    /// <summary>
    /// Null until a login fails or a user record arrives; until then the dashboard button opens
    /// nothing.
    /// </summary>
    private Action? openScreen;

    /// <summary>The balance at the last flying-gem effect.</summary>
    public float lastBalance
    {
        get => Preferences.GetFloat("KyrraSDK.lastBalance");
        set => Preferences.SetFloat("KyrraSDK.lastBalance", value);
    }

    public void RefreshUI() => ApplyRemoteVisibility("SHOW_KYRRA_UI", panel);

    public void RefreshDiscordUI() => ApplyRemoteVisibility("SHOW_DISCORD_UI", discordButton.Object);

    /// <summary>Hides the HUD in a version that is under store review.</summary>
    public void GetReviewMode()
    {
        if (RemoteValue.Find("REVIEW_MODE") is not { } version)
        {
            this.After(1, GetReviewMode);
        }
        else if (RemoteConfigsManager.IsUnderReview(version) == true)
        {
            panel.SetActive(false);
            discordButton.Object.SetActive(false);
        }
    }

    public void OnClickDiscord() => ScreenDiscordSignIn.instance?.Show(false);

    public void OnPlayerLoginFailed() => openScreen = static () => KyrraUILogin.instance?.Show(false);

    public override void OnRefresh(User data)
    {
        openScreen = static () => KyrraUIDashboard.instance?.Show(true);
        // Rounding down keeps fractions for later: with 10.5 stored, 11.2 gives 0 and leaves the
        // stored value alone, and 11.6 then gives 1.
        var gained = MathF.Floor((float)data.balance - lastBalance);
        // The negated comparison also returns for NaN, which therefore never reaches the stored
        // balance.
        if (!(gained > 0))
            return;
        if (Camera.Main?.Transform is { } camera)
            AddCoinsFX(camera.Position + (GemDistanceFromCamera * camera.Forward), (int)MathF.Min(gained, MaxGems));
        // Stored even when no gems could be shown, so a missed effect is not made up for later.
        lastBalance = (float)data.balance;
    }

    public void AddCoinsFX(Vector3 worldPos, int amountDisplayed)
    {
        if (!panel.IsActive)
            return;
        // The gems start 0.1 seconds apart, so the last of 15 leaves after 1.4 seconds.
        for (var i = 0; i < amountDisplayed; i++)
            this.After(i * GemInterval, () => SpawnGem(worldPos));
    }

    /// <summary>Moves a gem to the target in an arc, then destroys it.</summary>
    public IEnumerator AnimateCoin(Transform coin, float time, Transform target, float height)
    {
        var start = coin.Position;
        for (var elapsed = 0f; elapsed < time; elapsed += Clock.Delta)
        {
            var t = elapsed / time;
            // The sine is 0 at both ends and 1 halfway, so a height of 100 lifts the gem by 100 at
            // t = 0.5. The target is read in each frame, so the gem follows one that moves.
            coin.Position = Vector3.Lerp(start, target.Position, t) + (Vector3.UnitY * MathF.Sin(t * MathF.PI) * height);
            yield return null;
        }

        coin.Position = target.Position;
        Scenes.Destroy(coin.Object);
    }

    protected override void OnCreated()
    {
        RefreshUI();
        RefreshDiscordUI();
        PlayerAPI.onFailedLogin += OnPlayerLoginFailed;
        KyrraUIDashboardAvatarController.onPlayingIncentive += PlayIncentive;
        discordButton.Clicked.Add(OnClickDiscord);
        // One permanent listener: replacing the button's listeners would also remove that of an onboarding step.
        dashboardViewButton.Clicked.Add(() => openScreen?.Invoke());
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        // Both events are static and would otherwise keep calling this HUD after its destruction.
        PlayerAPI.onFailedLogin -= OnPlayerLoginFailed;
        KyrraUIDashboardAvatarController.onPlayingIncentive -= PlayIncentive;
    }

    private void PlayIncentive() => profileBox?.Play("ShowIncentive");

    private void ApplyRemoteVisibility(string key, SceneObject target)
    {
        var value = RemoteValue.Find(key);
        // A missing or unreadable value hides the target. TryParse accepts "true" in any letter
        // case, but not "1".
        target.SetActive(bool.TryParse(value, out var isOn) && isOn);
        if (value == null)
            this.After(RemoteValue.RetrySeconds, () => ApplyRemoteVisibility(key, target));
        else
            GetReviewMode();
    }

    private void SpawnGem(Vector3 worldPos)
    {
        // Checked again for each gem, as the camera or the HUD may have gone during the delay.
        if (Camera.Main is not { } camera || !Object.IsActive)
            return;
        var gem = gemUI.Build<UiElement>(Transform);
        gem.Canvas?.EnsureLayout();
        var start = camera.WorldToScreen(worldPos) + (Chance.InsideUnitSphere() * 0.3f);
        gem.ScreenPosition = new Vector2(start.X, start.Y);
        gem.Transform.LocalScale = new Vector3(Chance.Range(0.7f, 1));
        gem.Transform.LocalAngles = new Vector3(0, 0, Chance.Next(-60, 60));
        StartRoutine(AnimateCoin(gem.Transform, Chance.Range(0.7f, 1.4f), gemTarget, Chance.Range(0, 150)));
    }
}
