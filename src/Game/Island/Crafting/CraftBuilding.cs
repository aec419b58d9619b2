/// <summary>Turns one resource into another, at once and over time.</summary>
public sealed partial class CraftBuilding : StockHut
{
    /// <summary>Seconds that a visitor is busy handing over goods.</summary>
    private const float ServingTime = 1;

    public List<Craftable> craftables = [];
    public Animator? modelAnimator;

    /// <summary>Who has been served and still stands at the hut.</summary>
    private BaseCharacter? guest;

    public string resourceNames => string.Join(' ', craftables.Select(static recipe => recipe.outputResource));

    protected override string Prefix => "craftbuilding-";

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

    protected override void Open() => craftables.ForEach(recipe => recipe.Init(this));

    protected override void OnFrame()
    {
        if (guest != null && !craftables.Exists(recipe => recipe.depositAction.HasUser(guest)))
            guest = null;
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked)
                recipe.ProduceIdle(Clock.Delta);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        craftables.ForEach(static recipe => recipe.Close());
    }

    /// <summary>
    /// A character is busy with one trigger at a time, and would come to the next recipe only when it leaves. So whichever
    /// trigger begins serves all recipes, and the others have to wait for the next visit.
    /// </summary>
    private void Serve(BaseCharacter user)
    {
        guest = user;
        craftables.ForEach(recipe => recipe.BeginDeposit(user));
        this.After(ServingTime, () => LetGo(user));
    }

    /// <summary>Who still stands here is free for other things, such as paying for the tile in front.</summary>
    private void LetGo(BaseCharacter user)
    {
        foreach (var recipe in craftables)
        {
            if (user.IsAlive() && recipe.depositAction.activeUser == user)
                recipe.depositAction.End(user);
        }
    }

    private bool IsNotServed(BaseCharacter user) => user != guest;
}
