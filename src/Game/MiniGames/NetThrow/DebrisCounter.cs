/// <summary>Shows the number of pieces in the net and the net's capacity.</summary>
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
