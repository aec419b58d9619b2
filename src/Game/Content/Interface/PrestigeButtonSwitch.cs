namespace Driftrow.Content.Interface;

/// <summary>Shows the map's prestige button only when the raft has enough tiles and a further prestige level exists.</summary>
internal sealed class PrestigeButtonSwitch : Component
{
    private const int RequiredTiles = 60;

    public SceneObject Button { get; set; } = null!;

    /// <summary>Runs whenever the map opens, because the component is on the map's panel.</summary>
    protected override void OnEnabled() =>
        Button.SetActive(
            BaseWorldSegment.numOwnedTiles >= RequiredTiles && PrestigeManager.prestigeAmount < PrestigeManager.instance?.maxPrestige
        );
}
