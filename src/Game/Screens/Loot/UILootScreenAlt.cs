/// <summary>The loot animal's other offer: a base reward for closing it, more for a video.</summary>
public sealed class UILootScreenAlt : UIBaseScreen
{
    private static readonly PerHost<SceneObject?> animal = new();

    public Label multiplierAmountText = null!;
    public Label originalRewardText = null!;
    public Label newRewardText = null!;
    public Label description = null!;
    public Label title = null!;
    public Button Collect = null!;
    public Button noThanks = null!;
    public Image adIcon = null!;
    public bool isFreeReward;
    public int multiplier = 1;
    public float reward;

    public static UILootScreenAlt? instance => SceneSingle<UILootScreenAlt>.Current;

    /// <summary>The animal that opened the screen.</summary>
    public static SceneObject? fromAnimal
    {
        get => animal.Value.OrNull();
        set => animal.Value = value;
    }

    public void Show(string title, bool isFree) { } // TODO

    public void OnClickGetLoot() { } // TODO

    public void OnClickClose() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UILootScreenAlt>.Current = this;
    }
}
