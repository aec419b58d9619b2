/// <summary>Shows how many pieces the net holds, and how many it can.</summary>
public sealed class DebrisCounter : Component
{
    public FishingNet? net;
    public Label text = null!;

    protected override void OnFrame()
    {
        // Every game has a new net.
        net = NetObject.instance?.net;
        if (net != null)
            text.Text = $"{net.currentCapacity}/{net.maxCapacity}";
    }
}
