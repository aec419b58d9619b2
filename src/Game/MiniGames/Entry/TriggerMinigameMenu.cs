/// <summary>Opens the choice of mini-games when the player has stood in it for a moment.</summary>
public sealed class TriggerMinigameMenu : WaitingZone
{
    /// <summary>How far beyond touching the zone the player must go to have left it.</summary>
    private const float ExitMargin = 0.1f;

    /// <summary>The games on offer, in the order of their buttons.</summary>
    public List<RaftMinigame.ID> minigameIDs = [];

    /// <summary>A game hides or moves the player, so its end looks like a new entry, which must not bring a new offer.</summary>
    private bool waitsForExit;

    public TriggerMinigameMenu() => triggerActivationTime = 0.6f;

    /// <summary>Whether an offer is pending since the last entry.</summary>
    public bool waiting => isWaiting;

    private bool IsPlayerAway
    {
        get
        {
            if (Player.instance is not { } player)
                return true;
            var reach = (Get<Collider>()!.Bounds.Size.X / 2) + player.controller.Radius + ExitMargin;
            return ((player.Transform.Position - Transform.Position) with { Y = 0 }).Length() > reach;
        }
    }

    /// <summary>Notes whether the player has left since the last game. Whoever switches the zone off calls it meanwhile.</summary>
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

    protected override void Act() =>
        UIMinigameActivationScreen.instance?.Show([.. RaftMinigameManager.GamesForIDs(minigameIDs).OfType<RaftMinigame>()]);

    protected override void OnPlayerLeave()
    {
        base.OnPlayerLeave();
        UIMinigameActivationScreen.instance?.Hide();
    }
}
