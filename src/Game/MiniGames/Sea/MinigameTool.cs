/// <summary>A held tool that is deactivated when a mini-game ends.</summary>
public abstract class MinigameTool : Component
{
    protected override void OnStarted() => RaftMinigameManager.onMinigameEnded.Add(PutAway);

    protected override void OnDestroyed() => RaftMinigameManager.onMinigameEnded.Remove(PutAway);

    private void PutAway() => Object.SetActive(false);
}
