/// <summary>Rotates a world-space label to match the raft layout of the current prestige level.</summary>
public sealed class WorldUIRotation : Component
{
    public bool dontRotate;

    protected override void OnEnabled() => UpdateRotation();

    protected override void OnStarted() => PrestigeManager.onPrestige.Add(UpdateRotation);

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(UpdateRotation);

    private void UpdateRotation()
    {
        if (dontRotate)
            return;
        if (PrestigeManager.prestigeAmount == 1)
            Transform.LocalAngles = new Vector3(90, 0, -90);
        else if (PrestigeManager.prestigeAmount == 2)
            Transform.LocalAngles = new Vector3(90, 0, 0);
    }
}
