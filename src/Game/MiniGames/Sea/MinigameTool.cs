/// <summary>A held tool that is deactivated when a mini-game ends.</summary>
public abstract class MinigameTool : Component
{
    protected override void OnStarted() => RaftMinigameManager.onMinigameEnded.Add(Deactivate);

    protected override void OnDestroyed() => RaftMinigameManager.onMinigameEnded.Remove(Deactivate);

    private void Deactivate() => Object.SetActive(false);
}
