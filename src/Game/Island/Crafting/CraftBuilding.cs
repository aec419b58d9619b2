/// <summary>Turns one resource into another, at once and over time.</summary>
public sealed partial class CraftBuilding : Building
{
    public List<Craftable> craftables = [];
    public UIInventoryDisplay? inventoryDisplay;
    public Animator? modelAnimator;

    /// <summary>Shown while something here can be bought.</summary>
    public SceneObject affordablePrompt = null!;

    public SimpleOfflineEarnings offlineEarnings = null!;
    public Inventory inventory = null!;

    public string resourceNames => string.Join(' ', craftables.Select(static recipe => recipe.outputResource));

    public void RefreshWorldUI() { } // TODO

    public void OnOfflineEarnings(double hours) { } // TODO
}
