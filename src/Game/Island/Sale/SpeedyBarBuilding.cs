using Code.ZPSDKControllers;

/// <summary>A booth that offers the income boost when the player walks up to it.</summary>
public sealed class SpeedyBarBuilding : Building
{
    public void OnEnterTrigger() => UIMoraleBoost.instance?.Show(Transform, null, null);

    public void OnExitTrigger() => UIMoraleBoost.instance?.Hide();

    protected override void OnCreated()
    {
        type = Type.MORALE_BOOSTER;
        if (!RemoteParameters.useInWorldDoubleBar)
            Object.SetActive(false);
    }
}
