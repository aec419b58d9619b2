/// <summary>Shows a thought bubble above the player when a specific tile is bought.</summary>
public sealed class MinigameUnlockThought : Component
{
    private const float ThoughtTime = 5;

    public string thoughtToShow = "";
    public BaseWorldSegment? segment;

    public void ShowUnlockThought(BaseWorldSegment created)
    {
        // The handler stays subscribed when another tile is bought or there is no player. A null
        // segment gives a null id, which differs from any non-null one.
        if (created.id != segment?.id || Player.instance is not { } player)
            return;
        player.thoughts?.Show(thoughtToShow, force: false, ThoughtTime, CharacterDialog.DialogType.THOUGHT);
        BaseWorldSegment.onSegmentCreated.Remove(ShowUnlockThought);
    }

    protected override void OnStarted()
    {
        // Ownership is checked once, at start, so a tile already owned by then brings no thought.
        if (segment is { isOwned: false })
            BaseWorldSegment.onSegmentCreated.Add(ShowUnlockThought);
    }

    protected override void OnDestroyed() => BaseWorldSegment.onSegmentCreated.Remove(ShowUnlockThought);
}
