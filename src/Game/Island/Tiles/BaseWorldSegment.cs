/// <summary>A tile of the raft or an island.</summary>
public abstract partial class BaseWorldSegment : Component
{
    public string id = "";

    /// <summary>The row of the price table, and the tile's place in the order of unlocking.</summary>
    public int unlockID;

    public bool startActive;
    public bool useNumRequiredTilesLock;
    public bool sharkIgnoreOverride;
    public bool goldenToolIgnoresSegment;
    public float costOverride;
    public int requireNumOwnedTiles;
    public List<BaseWorldSegment> alsoUnlocks = [];

    /// <summary>The walls at the edges.</summary>
    public TileSides colliders = new();

    public TileSides triggers = new();
    public SceneObject activeModel = null!;
    public SceneObject inactiveModel = null!;
    public SceneObject brokenModel = null!;
    public SceneObject uiUnlockMoney = null!;
    public Image uiUnlockMoneyIcon = null!;
    public Sprite uiUnlockMoneySpecial = null!;
    public Label uiUnlockMoneyCost = null!;
    public SceneObject uiUnlockTiles = null!;
    public Image uiUnlockTileIcon = null!;
    public Sprite uiUnlockTileSpecial = null!;
    public Label uiUnlockTileCost = null!;

    /// <summary>The player asks for the menu of the building here.</summary>
    public readonly EventList onClick = new();

    public readonly EventList onUnClick = new();
    public readonly EventList onBroken = new();
    public readonly EventList onRepaired = new();

    public State state { get; private set; }

    public bool isPlayerTouchingSideTrigger { get; private set; }

    public bool isPlayerTouchingCenterTrigger { get; private set; }

    /// <summary>Money paid toward the price.</summary>
    public double currentPaid { get; private set; }

    public bool isOwned => state != State.INACTIVE;

    public Building? building => GetInChildren<Building>();

    public bool hasBuilding => building != null;

    public float unlockCost => 0; // TODO

    /// <param name="newState">The new state.</param>
    /// <param name="notInitialLoad">False when a stored or first state is applied: nothing pops up or is told.</param>
    public void SetState(State newState, bool notInitialLoad) => state = newState; // TODO

    public void Save() { } // TODO

    public void Load() { } // TODO

    public void RefreshUI() { } // TODO

    public void RefreshColliders() { } // TODO

    /// <summary>Whether a world surface, or a tile that passes the rule, lies beside a side.</summary>
    public bool CheckForTile(TileSide side, Space space, Func<BaseWorldSegment, bool>? rule = null) => false; // TODO

    public bool CheckForNeighbouringUnlockedTile() => false; // TODO

    public bool MeetsUnlockRequirements() => numOwnedTiles >= requireNumOwnedTiles;

    public void SetActionsUseable(bool usable) { } // TODO

    public float DistanceFromPlayer() => Player.instance is { } player ? Vector3.Distance(Transform.Position, player.Transform.Position) : float.MaxValue;

    /// <summary>Back to the state of a new raft.</summary>
    public virtual void ResetSegment() { } // TODO

    public void OnChildTriggerEnter(Collider trigger, Collider other) { } // TODO

    public void OnChildTriggerExit(Collider trigger, Collider other) { } // TODO

    public void OnPlayerEnterSide(TileSide side) { } // TODO

    public void OnPlayerExitSide(TileSide side) { } // TODO

    public void OnWorldChanged() { } // TODO

    public void OnSegmentCreated(BaseWorldSegment segment) { } // TODO
}
