/// <summary>A tool that is in the hand only while a mini-game runs.</summary>
public abstract class MinigameTool : Component
{
    protected override void OnStarted() => RaftMinigameManager.onMinigameEnded.Add(PutAway);

    protected override void OnDestroyed() => RaftMinigameManager.onMinigameEnded.Remove(PutAway);

    private void PutAway() => Object.SetActive(false);
}
