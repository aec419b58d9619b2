namespace Driftrow.Content.Interface;

/// <summary>Shows the map's prestige button only on a grown raft that has a successor.</summary>
internal sealed class PrestigeButtonSwitch : Component
{
    private const int RequiredTiles = 60;

    public SceneObject Button { get; set; } = null!;

    /// <summary>It sits in the map's panel, so this runs whenever the map opens.</summary>
    protected override void OnEnabled() =>
        Button.SetActive(
            BaseWorldSegment.numOwnedTiles >= RequiredTiles && PrestigeManager.prestigeAmount < PrestigeManager.instance?.maxPrestige
        );
}
