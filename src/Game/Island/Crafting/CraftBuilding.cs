/// <summary>A hut that converts one resource into another, both on deposit and over time.</summary>
public sealed partial class CraftBuilding : StockHut
{
    /// <summary>Seconds that a character's deposit action lasts.</summary>
    private const float DepositTime = 1;

    public List<Craftable> craftables = [];
    public Animator? modelAnimator;

    /// <summary>The character that has already deposited and is still at the hut.</summary>
    private BaseCharacter? lastDepositor;

    public string resourceNames => string.Join(' ', craftables.Select(static recipe => recipe.outputResource));

    protected override string StorageKeyPrefix => "craftbuilding-";

    protected override UIHutScreen? Menu => UICraftScreen.instance;

    public override void RefreshWorldUI() => affordablePrompt.OrNull()?.SetActive(craftables.Exists(static recipe => recipe.CanBuy));

    public override void OnOfflineEarnings(double hours)
    {
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked)
                recipe.ProduceOffline((float)hours);
        }
    }

    protected override void ShowMenu() => UICraftScreen.instance?.Show(this);

    protected override void InitializeGoods() => craftables.ForEach(recipe => recipe.Init(this));

    protected override void OnFrame()
    {
        if (lastDepositor != null && !craftables.Exists(recipe => recipe.depositAction.HasUser(lastDepositor)))
            lastDepositor = null;
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked)
                recipe.ProduceIdle(Clock.Delta);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        craftables.ForEach(static recipe => recipe.Unsubscribe());
    }

    /// <summary>
    /// Deposits for all recipes. A character uses one trigger at a time and would reach the next recipe's only on leaving, so the first
    /// trigger handles them all and the others are blocked until the next visit.
    /// </summary>
    private void DepositForAllRecipes(BaseCharacter user)
    {
        lastDepositor = user;
        if (user is Player player)
            ServeAllRecipes(player);
        this.After(DepositTime, () => EndDeposit(user));
    }

    /// <summary>
    /// Serves the last recipe first: the output of one is often the input of the next, which would process the same goods again.
    /// </summary>
    private void ServeAllRecipes(Player player)
    {
        var supplied = Enumerable.Reverse(craftables).Where(recipe => recipe.TakeInput(player)).ToList();
        foreach (var recipe in craftables)
        {
            // All recipes share one stock: this would return the input that the player has just brought for another recipe.
            var isInput = supplied.Exists(other => other.inputResource.resource == recipe.outputResource);
            if (recipe.isUnlocked && !isInput && !supplied.Contains(recipe))
                recipe.HandOut(player);
        }
    }

    /// <summary>Ends the deposit action, so that a character still at the hut can do something else, such as pay for a tile.</summary>
    private void EndDeposit(BaseCharacter user)
    {
        foreach (var recipe in craftables)
        {
            if (user.IsAlive() && recipe.depositAction.activeUser == user)
                recipe.depositAction.End(user);
        }
    }

    private bool HasNotDeposited(BaseCharacter user) => user != lastDepositor;
}
