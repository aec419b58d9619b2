/// <summary>A tile of the raft or an island.</summary>
public abstract partial class BaseWorldSegment : Component
{
    private const float PopTime = 0.5f;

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

    public State state { get; private set; }

    public bool isOwned => state != State.INACTIVE;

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

    public float DistanceFromPlayer() =>
        Player.instance is { } player ? Vector3.Distance(Transform.Position, player.Transform.Position) : float.MaxValue;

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

    protected override void OnDestroyed()
    {
        objects.Remove(this);
        onWorldChanged.Remove(OnWorldChanged);
        onSegmentCreated.Remove(OnSegmentCreated);
    }

    private int TilesNeeded()
    {
        var fraction = PrestigeManager.prestigeAmount > 0 ? 0.5f : 0.85f;
        return (int)MathF.Floor(fraction * objects.Count(tile => tile.unlockID < unlockID));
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
}
