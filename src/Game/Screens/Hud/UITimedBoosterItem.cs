/// <summary>A running boost on the HUD.</summary>
public sealed class UITimedBoosterItem : Component
{
    public Image icon = null!;
    public Label time = null!;
    public Label affect = null!;
    public TimedUpgrade upgrade = null!;

    public void Init(TimedUpgrade upgrade) => this.upgrade = upgrade; // TODO
}
