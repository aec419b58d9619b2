/// <summary>Rotates a world-space label to match the raft layout of the current prestige level.</summary>
public sealed class WorldUIRotation : Component
{
    public bool dontRotate;

    protected override void OnEnabled() => Turn();

    protected override void OnStarted() => PrestigeManager.onPrestige.Add(Turn);

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(Turn);

    private void Turn()
    {
        if (dontRotate)
            return;
        if (PrestigeManager.prestigeAmount == 1)
            Transform.LocalAngles = new Vector3(90, 0, -90);
        else if (PrestigeManager.prestigeAmount == 2)
            Transform.LocalAngles = new Vector3(90, 0, 0);
    }
}
