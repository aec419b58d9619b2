/// <summary>The screen of the cooking game: the meal's steps along a progress bar, an instruction and the collect buttons.</summary>
public sealed class UICookMiniGame : UICollectGameScreen
{
    public readonly List<UICookStep> steps = [];

    /// <summary>Builds a <see cref="UICookStep"/>.</summary>
    public Template stepTemplate = null!;

    public Label instructions = null!;
    public ProgressBar progress = null!;

    /// <summary>The parent of the step icons.</summary>
    public Transform layoutGroup = null!;

    public static UICookMiniGame? instance => SceneSingleton<UICookMiniGame>.Current;

    protected override string CollectPlacement => CookingBuilding.CollectPlacement;

    protected override string CollectParameter => "collectButton";

    protected override bool IsWorthAVideo => TimedUpgradeManager.Get(CookingBuilding.BoostId) is not { IsWorthAVideo: false };

    public override void Show()
    {
        progress.Value = 0;
        base.Show();
    }

    public override void Hide()
    {
        base.Hide();
        steps.ForEach(static step => Scenes.Destroy(step.Object));
        steps.Clear();
    }

    /// <summary>Adds one icon for each step of a meal.</summary>
    public void SetUpSteps(MealManager.Meals meal)
    {
        foreach (var (index, step) in meal.steps.Index())
        {
            var item = stepTemplate.Build<UICookStep>(layoutGroup);
            item.icon.Sprite = step.UiIcon;
            item.divider.SetActive(index > 0 && index < meal.steps.Count - 1);
            steps.Add(item);
        }
    }

    public void SetProgress(float value, bool animate)
    {
        if (animate)
            progress.EaseTo(value);
        else
            progress.Value = value;
    }

    protected override void OnCreated()
    {
        SceneSingleton<UICookMiniGame>.Current = this;
        base.OnCreated();
    }
}
