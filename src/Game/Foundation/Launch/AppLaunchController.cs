/*
 * Starts the game through whichever comes first, the remote config or the time limit. Creation
 * begins the config's initialization, while OnFrame counts the time and moves the bar. If the
 * config wins, its parameters are loaded, the bar is animated to the end and the scene loads after
 * that. If time runs out, the scene loads at once without that step. Both paths check and set
 * isRemoteConfigFetched, so the later one does nothing.
 */
using System.Threading.Tasks;
using Code.ZPSDKControllers;

/// <summary>Waits a limited time for the remote config, then loads the game scene.</summary>
public sealed class AppLaunchController : Component
{
    private const float FillTime = 1;

    public ProgressBar loadingBar = null!;

    /// <summary>Seconds after which the game starts with default values.</summary>
    public float maximumLoadingTime = 6.5f;
    public SceneReference gameScene = new();

    private float timeElapsed;
    /// <summary>
    /// Also set when time runs out, so it means that the start has been decided, not that a config
    /// has arrived.
    /// </summary>
    private bool isRemoteConfigFetched;

    protected override void OnCreated() => _ = WaitForRemoteConfig();

    protected override void OnFrame()
    {
        if (isRemoteConfigFetched)
            return;
        // A limit of zero or less shows a full bar instead of dividing by it. With 6.5, the bar is
        // at 0.5 after 3.25 seconds.
        loadingBar.Value = maximumLoadingTime > 0 ? timeElapsed / maximumLoadingTime : 1;
        timeElapsed += Clock.Delta;
        if (timeElapsed <= maximumLoadingTime)
            return;
        EngineLog.Error("Failed to load Remote Configs in time. Starting game with default values");
        isRemoteConfigFetched = true;
        LoadGame();
    }

    protected override void OnDestroyed() => SDKManager.RemoteConfig.onRemoteConfigFetched.Remove(RemoteConfigFetched);

    private async Task WaitForRemoteConfig()
    {
        await SDKManager.RemoteConfig.Initialize();
        // The object can be destroyed during the await. Subscribing after that would leave a
        // handler behind, because OnDestroyed has already run.
        if (!this.IsAlive())
            return;
        if (SDKManager.RemoteConfig.isReady)
            RemoteConfigFetched();
        else
            SDKManager.RemoteConfig.onRemoteConfigFetched.Add(RemoteConfigFetched);
    }

    private void RemoteConfigFetched()
    {
        if (isRemoteConfigFetched)
            return;
        isRemoteConfigFetched = true;
        // The tutorial uses this count to detect a new player.
        if (Preferences.GetInt("_game_sessionCount") == 0)
            Preferences.SetInt("_game_sessionCount", 1);
        RemoteParameters.LoadRemoteParameters();
        // Filling goes on from the value on display, so the bar does not jump: from 0.5, it is at
        // 0.75 halfway through.
        var start = loadingBar.Value;
        SimpleAnimation.AnimateLinear(FillTime, t => loadingBar.Value = float.Lerp(start, 1, t), LoadGame);
    }

    private void LoadGame() => Scenes.Load(gameScene.scenePath);
}
