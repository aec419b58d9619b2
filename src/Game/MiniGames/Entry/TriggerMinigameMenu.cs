/// <summary>The zone that opens the mini-game menu when the player has stood in it for a moment.</summary>
public sealed class TriggerMinigameMenu : DelayedZone
{
    /// <summary>The gap between player and zone at which the player counts as having left.</summary>
    private const float ExitMargin = 0.1f;

    private const float ObstacleHeight = 2.5f;

    /// <summary>The games on offer, in the order of their buttons.</summary>
    public List<RaftMinigame.ID> minigameIDs = [];

    /// <summary>
    /// True from a game's start until the player leaves the zone. A game hides or moves the player, so its end looks like a new entry,
    /// which must not reopen the menu.
    /// </summary>
    private bool waitsForExit;

    public TriggerMinigameMenu() => triggerActivationTime = 0.6f;

    /// <summary>Returns why the games can't be played now, which the player reads instead of the menu; null if they can.</summary>
    public Func<string?>? GetObstacle { get; set; }

    /// <summary>Whether the zone is waiting to open the menu since the player entered.</summary>
    public bool waiting => isWaiting;

    private bool IsPlayerAway
    {
        get
        {
            if (Player.instance is not { } player)
                return true;
            var exitDistance = (Get<Collider>()!.Bounds.Size.X / 2) + player.controller.Radius + ExitMargin;
            return ((player.Transform.Position - Transform.Position) with { Y = 0 }).Length() > exitDistance;
        }
    }

    /// <summary>
    /// Tracks whether the player has left since the last game. Code that deactivates the zone must call this every frame instead.
    /// </summary>
    public void WatchForExit()
    {
        if (GameManager.isMinigameActive)
            waitsForExit = true;
        else if (waitsForExit && IsPlayerAway)
            waitsForExit = false;
    }

    protected override void OnEnabled()
    {
        if (triggerIndicator != null)
            triggerIndicator.FillAmount = 0;
    }

    protected override void OnFrame() => WatchForExit();

    protected override void OnPlayerStay()
    {
        if (GameManager.isMinigameActive)
            return;
        if (waitsForExit)
            isWaiting = false;
        base.OnPlayerStay();
    }

    protected override void Activate()
    {
        if (GetObstacle?.Invoke() is { } obstacle)
            FXManager.MakeFloatingText(obstacle, Transform.Position + (Vector3.UnitY * ObstacleHeight));
        else
            UIMinigameActivationScreen.instance?.Show([.. RaftMinigameManager.GamesForIDs(minigameIDs).OfType<RaftMinigame>()]);
    }

    protected override void OnPlayerLeave()
    {
        base.OnPlayerLeave();
        UIMinigameActivationScreen.instance?.Hide();
    }
}
