/// <summary>A thought of the player when a certain tile is bought.</summary>
public sealed class MinigameUnlockThought : Component
{
    public string thoughtToShow = "";
    public BaseWorldSegment? segment;

    public void ShowUnlockThought(BaseWorldSegment created) { } // TODO
}
