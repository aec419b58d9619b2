using Code.ZPSDKControllers;

/// <summary>Starts and ends the raft's mini-games, and decides whether a start is free, costs a video or is refused.</summary>
public sealed class RaftMinigameManager : Component
{
    private static readonly PerHost<EventList> started = new(static () => new EventList());
    private static readonly PerHost<EventList> ended = new(static () => new EventList());
    private static readonly PerHost<bool> startedByVideo = new();

    public List<RaftMinigame> minigames = [];

    /// <summary>The camera that renders the raft's signs; inactive while a game runs.</summary>
    public SceneObject uiOverlayCamera = null!;

    public RaftMinigame? activeMinigame;

    public static RaftMinigameManager? instance => SceneSingleton<RaftMinigameManager>.Current;

    /// <summary>Raised at every start request, also one that is then refused.</summary>
    public static EventList onMinigameStarted => started.Value;

    public static EventList onMinigameEnded => ended.Value;

    /// <summary>Whether the running or last game was started through a rewarded video.</summary>
    public static bool wasRVGame
    {
        get => startedByVideo.Value;
        set => startedByVideo.Value = value;
    }

    /// <summary>Requests the start of a game. Ignored while another one runs.</summary>
    public static void StartMinigame(RaftMinigame minigame)
    {
        if (instance is not { activeMinigame: null } manager)
            return;
        wasRVGame = false;
        onMinigameStarted.Invoke();

        switch (minigame.replayType)
        {
            case RaftMinigame.ReplayType.COOLDOWN_OR_RV when !minigame.HasDoneCooldown:
                manager.BeginAfterVideo(minigame);
                break;
            case RaftMinigame.ReplayType.COOLDOWN when !minigame.HasDoneCooldown:
                EngineLog.Info("minigame cooldown not yet finished");
                break;
            default:
                manager.Begin(minigame);
                break;
        }
    }

    /// <summary>Whether the player can start the game now, for free or for a video.</summary>
    public static bool CanStart(RaftMinigame minigame) =>
        minigame.HasDoneCooldown
        || (
            minigame.replayType == RaftMinigame.ReplayType.COOLDOWN_OR_RV
            && SDKManager.Ads.IsRewardedVideoAvailable(ReplayPlacement(minigame.id))
        );

    /// <summary>Ends the running game, if there is one, and starts its cooldown.</summary>
    public static void EndMinigame()
    {
        if (instance is not { activeMinigame: { } minigame } manager)
            return;
        minigame.End();
        manager.SetActiveGame(null);
        onMinigameEnded.Invoke();
    }

    public static RaftMinigame? GameForID(RaftMinigame.ID id) => instance?.minigames.Find(minigame => minigame.id == id);

    public static List<RaftMinigame?> GamesForIDs(List<RaftMinigame.ID> ids) => ids.ConvertAll(GameForID);

    /// <summary>Assigns a game the trigger zone and prompt of the raft that has just been built.</summary>
    public static void SetTriggerAndPrompt(RaftMinigame minigame, SceneObject trigger, SceneObject prompt)
    {
        minigame.trigger = trigger;
        minigame.UI = prompt;
        ApplyRemoteSwitch(minigame);
    }

    protected override void OnCreated() => SceneSingleton<RaftMinigameManager>.Current = this;

    protected override void OnStarted() => minigames.ForEach(ApplyRemoteSwitch);

    private static void ApplyRemoteSwitch(RaftMinigame minigame)
    {
        if (RemoteParameters.useMinigames)
            return;
        minigame.trigger.OrNull()?.SetActive(false);
        minigame.UI.OrNull()?.SetActive(false);
    }

    private static string ReplayPlacement(RaftMinigame.ID id) =>
        id switch
        {
            RaftMinigame.ID.FISHING => "RV_MINIGAME_FISHING",
            RaftMinigame.ID.DIVING => "RV_MINIGAME_DIVING",
            RaftMinigame.ID.NET_THROW => "RV_MINIGAME_NETTHROW",
            RaftMinigame.ID.COOKING => "RV_MINIGAME_COOKING",
            RaftMinigame.ID.TREE_SHAKE => "RV_MINIGAME_TREESHAKE",
            _ => "RV_MINIGAME_NOTIMPLEMENTED",
        };

    private void BeginAfterVideo(RaftMinigame minigame)
    {
        var placement = ReplayPlacement(minigame.id);
        if (!SDKManager.Ads.IsRewardedVideoAvailable(placement))
            return;
        SDKManager.Ads.ShowRewardedVideo(
            placement,
            watched =>
            {
                // Another game may have begun while the video was loading.
                if (!watched || !this.IsAlive() || activeMinigame != null)
                    return;
                wasRVGame = true;
                Begin(minigame);
            }
        );
    }

    private void Begin(RaftMinigame minigame)
    {
        // Close screens first: a closing screen restores the HUD and the camera, which would undo the game's set-up.
        Host.Current.Get<OpenScreens>().CloseAll();
        minigame.Start();
        SetActiveGame(minigame);
    }

    private void SetActiveGame(RaftMinigame? minigame)
    {
        activeMinigame = minigame;
        InventoryDisplay.isVisible = minigame == null;
        GameManager.isMinigameActive = minigame != null;
        uiOverlayCamera.SetActive(minigame == null);
    }
}
