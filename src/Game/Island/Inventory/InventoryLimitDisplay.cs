/// <summary>Shows the player's item count and inventory capacity.</summary>
public sealed class InventoryLimitDisplay : Component
{
    public SceneObject panel = null!;
    public Label currentLabel = null!;
    public Label totalLabel = null!;

    /// <summary>The colour of the count, from empty to full.</summary>
    public Func<float, Color> textColourGradient = static fraction => Color.Lerp(Style.Ink, Style.Bad, fraction);

    private Inventory? inventory;

    protected override void OnStarted()
    {
        // Without a player the field stays null, both numbers read as 0 and the panel is hidden.
        inventory = Player.instance?.inventory;
        inventory?.onContentsChanged.Add(Refresh);
        // The handler only covers later changes, so the first values are drawn here.
        Refresh();
    }

    protected override void OnDestroyed() => inventory?.onContentsChanged.Remove(Refresh);

    private void Refresh()
    {
        var carried = inventory?.totalItems ?? 0;
        var cap = inventory?.maximumInventorySize ?? 0;
        // Requiring a capacity above 0 also keeps the division below from dividing by zero; 15
        // items of 60 give a colour fraction of 0.25.
        panel.SetActive(cap > 0 && carried > 0);
        if (!panel.ActiveSelf)
            return;
        currentLabel.Text = $"{carried}/";
        totalLabel.Text = $"{cap}";
        currentLabel.Color = textColourGradient((float)carried / cap);
    }
}
