/// <summary>A booth that offers the income boost.</summary>
public sealed class SpeedyBarBuilding : Building
{
    public void OnEnterTrigger() { } // TODO

    public void OnExitTrigger() { } // TODO
}
