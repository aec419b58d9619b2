/// <summary>How much the player carries of what fits.</summary>
public sealed class InventoryLimitDisplay : Component
{
    public SceneObject panel = null!;
    public Label currentLabel = null!;
    public Label totalLabel = null!;

    // TODO
}
