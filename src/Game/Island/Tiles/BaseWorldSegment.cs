using System.Collections;

/// <summary>A tile of the raft or an island.</summary>
public abstract partial class BaseWorldSegment : Component
{
    private const float PopTime = 0.5f;

    /// <summary>The scale of a new tile's model until it pops in.</summary>
    private const float HiddenScale = 0.01f;

    /// <summary>The distance along each axis from the tile centre to the splashes of a new tile.</summary>
    private const float SplashDistance = 1.75f;

    private static readonly PerHost<List<BaseWorldSegment>> all = new(static () => []);
    private static readonly PerHost<EventList> worldChanged = new(static () => new EventList());
    private static readonly PerHost<EventList<BaseWorldSegment>> segmentCreated = new(static () =>
    {
        var eventList = new EventList<BaseWorldSegment>();
        eventList.AddPersistent(static _ =>
        {
            totalSegCreated++;
            GameProgress.Report();
        });
        return eventList;
    });

    public string id = "";

    /// <summary>The tile's position in the unlock order, which is also its row in the price table.</summary>
    public int unlockID;

    /// <summary>Whether the tile is owned from the start.</summary>
    public bool startActive;

    /// <summary>Whether buying the tile also requires a minimum number of owned tiles.</summary>
    public bool useNumRequiredTilesLock;

    public bool sharkIgnoreOverride;
    public bool goldenToolIgnoresSegment;

    /// <summary>Overrides the price from the table if greater than 0.</summary>
    public float costOverride;

    /// <summary>The number of owned tiles required to buy this one. Computed at start, overwriting the scene's value.</summary>
    public int requireNumOwnedTiles;

    /// <summary>Tiles that become owned right after this one.</summary>
    public List<BaseWorldSegment> alsoUnlocks = [];

    /// <summary>The walls at the edges.</summary>
    public TileSides colliders = new();

    public TileSides triggers = new();
    public SceneObject activeModel = null!;
    public SceneObject inactiveModel = null!;
    public SceneObject brokenModel = null!;

    /// <summary>Raised when the player requests the menu of this tile's building.</summary>
    public readonly EventList onClick = new();

    public readonly EventList onUnClick = new();
    public readonly EventList onBroken = new();
    public readonly EventList onRepaired = new();

    private Building? anyBuilding;
    private int cachedContentVersion = -1;

    /// <summary>The frame in which the tile became owned. Its pop-in begins in the next one.</summary>
    private long firstOwnedFrame = -1;

    public enum State
    {
        INACTIVE = 0,
        ACTIVE = 1,
        BROKEN = 2,
    }

    /// <summary>The tiles of the active raft, in order of registration.</summary>
    public static List<BaseWorldSegment> objects => all.Value;

    /// <summary>Raised after the set of owned tiles changed.</summary>
    public static EventList onWorldChanged => worldChanged.Value;

    /// <summary>Raised when a tile is bought, or unlocked along with a bought one.</summary>
    public static EventList<BaseWorldSegment> onSegmentCreated => segmentCreated.Value;

    /// <summary>The number of owned tiles, including broken ones.</summary>
    public static int numOwnedTiles
    {
        get
        {
            var count = 0;
            foreach (var tile in objects)
            {
                if (tile.isOwned)
                    count++;
            }

            return count;
        }
    }

    /// <summary>Tiles created since installation.</summary>
    public static int totalSegCreated
    {
        get => Preferences.GetInt("TotalSegementCreated");
        set => Preferences.SetInt("TotalSegementCreated", value);
    }

    public State state { get; private set; }

    public bool isOwned => state != State.INACTIVE;

    /// <summary>The tile's active building, if any.</summary>
    public Building? building =>
        AnyBuilding is { } any
            ? any.Object.IsActive
                ? any
                : GetInChildren<Building>()
            : null;

    public bool hasBuilding => building != null;

    /// <summary>The tile's first building, active or not. Cached until the tile's hierarchy changes.</summary>
    private Building? AnyBuilding
    {
        get
        {
            if (cachedContentVersion == Transform.ContentVersion)
                return anyBuilding;
            cachedContentVersion = Transform.ContentVersion;
            return anyBuilding = GetInChildren<Building>(includeInactive: true);
        }
    }

    /// <param name="newState">The new state.</param>
    /// <param name="notInitialLoad">False when applying the initial or saved state, which plays no animation and raises no events.</param>
    public void SetState(State newState, bool notInitialLoad)
    {
        var oldState = state;
        state = newState;
        activeModel.SetActive(state == State.ACTIVE);
        inactiveModel.SetActive(state == State.INACTIVE && HasNeighbour());
        brokenModel.SetActive(state == State.BROKEN);
        RefreshUI();
        if (state == State.ACTIVE && notInitialLoad)
        {
            // The player stands on a repaired tile and would fall through a smaller one.
            var minScale = oldState == State.BROKEN ? 1 : 0;
            SimpleAnimation.AnimateLinear(PopTime, progress => AnimatePopIn(progress, minScale));
            if (oldState == State.BROKEN)
                HandleRepaired();
            else if (IsActiveAndEnabled)
                StartRoutine(HideUntilPopIn());
        }
        else if (state == State.BROKEN)
        {
            HandleBroken(notInitialLoad && oldState == State.ACTIVE);
        }
    }

    /// <summary>Enables or disables all of the tile's actions except repairing.</summary>
    public void SetActionsUseable(bool usable)
    {
        foreach (var trigger in GetAllInChildren<ActionTrigger>(includeInactive: true))
        {
            if (trigger.action != CharacterActions.Action.REPAIR)
                trigger.SetUseActive(usable);
        }
    }

    /// <summary>Resets the tile to its initial state on a new raft.</summary>
    public virtual void ResetSegment()
    {
        if (state == State.BROKEN)
            SetActionsUseable(true);
        isUnlockPending = false;
        currentPaid = 0;
        SetState(unlockCost == 0 || startActive ? State.ACTIVE : State.INACTIVE, notInitialLoad: false);
        Save();
    }

    /// <summary>Refreshes the walls, price labels and locked model after the set of owned tiles has changed.</summary>
    public void OnWorldChanged()
    {
        // Skip tiles of an inactive raft.
        if (Transform.Parent is { Object.IsActive: false })
            return;
        var hasGround = RefreshWalls();
        RefreshUI();
        if (!isOwned)
            inactiveModel.SetActive(hasGround);
    }

    public void OnSegmentCreated(BaseWorldSegment segment)
    {
        if (segment != this)
            return;
        SoundManager.PlaySound(SoundManager.SoundEventType.BUILD_RAFT);
        // The tile drops into the sea, which splashes at its four corners.
        foreach (var (x, z) in new[] { (1, 1), (1, -1), (-1, 1), (-1, -1) })
        {
            FXManager.MakeWaterSplash(Transform.TransformPoint(new Vector3(x, 0, z) * SplashDistance));
        }
    }

    public void Save()
    {
        if (state == State.BROKEN)
            EngineLog.Info($"Broken Tile Saved: {id}");
        Preferences.SetText(
            "world." + id,
            RecordJson.Write(
                new SaveData
                {
                    id = id,
                    currentPaid = currentPaid,
                    isActive = isOwned || isUnlockPending,
                    isBroken = state == State.BROKEN,
                }
            )
        );
    }

    /// <summary>Restores the saved state, without animation or events.</summary>
    public void Load()
    {
        if (!StoredText.TryRead<SaveData>(Preferences.GetText("world." + id), out var stored) || stored == null)
            return;
        currentPaid = stored.currentPaid >= 0 ? stored.currentPaid : 0;
        if (stored.isBroken)
            EngineLog.Info($"Broken Tile Loaded: {id}");
        SetState(
            stored.isBroken ? State.BROKEN
                : stored.isActive ? State.ACTIVE
                : State.INACTIVE,
            notInitialLoad: false
        );
    }

    public float DistanceFromPlayer() =>
        Player.instance is { } player ? Vector3.Distance(Transform.Position, player.Transform.Position) : float.MaxValue;

    protected override void OnCreated()
    {
        objects.Add(this);
        EngineLog.Detail($"added tile: {objects.Count}");
        onWorldChanged.Add(OnWorldChanged);
        onSegmentCreated.Add(OnSegmentCreated);
        activeModel.SetActive(false);
        inactiveModel.SetActive(false);
        brokenModel.SetActive(false);
    }

    protected override void OnStarted()
    {
        SetState(startActive ? State.ACTIVE : State.INACTIVE, notInitialLoad: false);
        requireNumOwnedTiles = useNumRequiredTilesLock ? TilesNeeded() : 0;
        if (costOverride <= 0 && GameBalanceManager.GetTileCostData(unlockID) == null)
            EngineLog.Error($"Tile {id} has no price: there is no row {unlockID}.");
        Load();
        RefreshUI();
    }

    protected override void OnFrame()
    {
        if (isPlayerTouchingSideTrigger && !isOwned)
            TakePayment();
    }

    protected override void OnLateFrame()
    {
        if (firstOwnedFrame == Clock.Frame)
            activeModel.Transform.LocalScale = new Vector3(HiddenScale);
    }

    protected override void OnDestroyed()
    {
        objects.Remove(this);
        onWorldChanged.Remove(OnWorldChanged);
        onSegmentCreated.Remove(OnSegmentCreated);
    }

    /// <summary>
    /// Hides a new tile while this frame is captured for rendering, then restores its full size. Start it before raising
    /// <see cref="onWorldChanged"/>, which rebuilds the walkable surface around the tile's obstacles at the end of the frame.
    /// </summary>
    private IEnumerator HideUntilPopIn()
    {
        firstOwnedFrame = Clock.Frame;
        yield return Wait.EndOfFrame;
        activeModel.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Scales the tile's model up to its full size with an overshoot, starting at a minimum scale.</summary>
    private void AnimatePopIn(float progress, float minScale)
    {
        var scale = progress + (0.5f * MathF.Sin(MathF.PI * Math.Min(progress * progress, 1)));
        if (activeModel.IsAlive())
            activeModel.Transform.LocalScale = new Vector3(Math.Max(minScale, scale));
    }

    private void HandleRepaired()
    {
        SetActionsUseable(true);
        onRepaired.Invoke();
    }

    private void HandleBroken(bool raiseEvent)
    {
        SetActionsUseable(false);
        foreach (var station in GetAllInChildren<RepairWorldSegment>(includeInactive: true))
            station.action?.SetUseActive(true);
        if (raiseEvent)
            onBroken.Invoke();
    }

    private int TilesNeeded()
    {
        var fraction = PrestigeManager.prestigeAmount > 0 ? 0.5f : 0.85f;
        return (int)MathF.Floor(fraction * objects.Count(tile => tile.unlockID < unlockID));
    }

    /// <summary>The saved state of a tile.</summary>
    public sealed class SaveData
    {
        public string id = "";
        public double currentPaid;
        public bool isActive;
        public bool isBroken;
    }
}
