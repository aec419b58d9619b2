/// <summary>Starts and ends the raft's mini-games.</summary>
public sealed class RaftMinigameManager : Component
{
    private static readonly PerHost<EventList> ended = new(static () => new EventList());

    public SceneObject uiOverlayCamera = null!;
    public RaftMinigame? activeMinigame;

    public static RaftMinigameManager? instance => SceneSingle<RaftMinigameManager>.Current;

    public static EventList onMinigameEnded => ended.Value;

    public void StartMinigame(RaftMinigame minigame)
    {
        activeMinigame = minigame;
        SetPlaying(true);
    }

    public void EndMinigame()
    {
        if (activeMinigame == null) return;
        activeMinigame = null;
        SetPlaying(false);
        onMinigameEnded.Invoke();
    }

    protected override void OnCreated() => SceneSingle<RaftMinigameManager>.Current = this;

    private void SetPlaying(bool plays)
    {
        InventoryDisplay.isVisible = !plays;
        GameManager.isMinigameActive = plays;
        uiOverlayCamera.SetActive(!plays);
    }
}
