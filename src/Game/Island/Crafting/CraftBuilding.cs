/// <summary>Turns one resource into another, at once and over time.</summary>
public sealed partial class CraftBuilding : StockHut
{
    public List<Craftable> craftables = [];
    public Animator? modelAnimator;

    public string resourceNames => string.Join(' ', craftables.Select(static recipe => recipe.outputResource));

    protected override string Prefix => "craftbuilding-";

    protected override UIBaseScreen? Menu => UICraftScreen.instance;

    public override void RefreshWorldUI() => affordablePrompt.OrNull()?.SetActive(craftables.Exists(static recipe => recipe.CanBuy));

    public override void OnOfflineEarnings(double hours)
    {
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked) recipe.ProduceOffline((float)hours);
        }
    }

    protected override void ShowMenu() => UICraftScreen.instance?.Show(this);

    protected override void Open() => craftables.ForEach(recipe => recipe.Init(this));

    protected override void OnFrame()
    {
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked) recipe.ProduceIdle(Clock.Delta);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        craftables.ForEach(static recipe => recipe.Close());
    }

    /// <summary>
    /// A character is busy with one trigger at a time, and would come to the other recipes only when it leaves. They are
    /// served along with the first.
    /// </summary>
    private void ServeOthers(Craftable served, BaseCharacter user)
    {
        foreach (var recipe in craftables)
        {
            if (recipe != served && recipe.isUnlocked) recipe.BeginDeposit(user);
        }
    }
}
