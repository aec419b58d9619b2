/// <summary>The sign of one mini-game in the world. Shows its ad icon while the game's cooldown runs.</summary>
public sealed class UIMinigamePrompt : Component
{
    private const float SecondsPerMinute = 60;

    public RaftMinigame.ID type;
    public SceneObject adIcon = null!;
    public RaftMinigame? minigame;

    public void UpdateUI()
    {
        var minutesLeft = minigame?.TimeLeft ?? 0;
        if (minutesLeft <= 0)
            return;
        adIcon.SetActive(true);
        this.After(minutesLeft * SecondsPerMinute, Refresh);
    }

    protected override void OnStarted()
    {
        minigame = RaftMinigameManager.GameForID(type);
        Refresh();
        RaftMinigameManager.onMinigameEnded.Add(UpdateUI);
    }

    // Timers pause while the app is in the background, but the cooldown keeps running.
    protected override void OnAppPause(bool paused)
    {
        if (!paused)
            Refresh();
    }

    protected override void OnDestroyed() => RaftMinigameManager.onMinigameEnded.Remove(UpdateUI);

    // A replay may have restarted the cooldown since the timer was set.
    private void Refresh()
    {
        adIcon.SetActive(false);
        UpdateUI();
    }
}
