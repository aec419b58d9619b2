/// <summary>The loot animal's offer.</summary>
public sealed class UILootScreen : UIBaseScreen
{
    private static readonly PerHost<SceneObject?> animal = new();

    public Camera UIOverlayCamera = null!;
    public Label title = null!;
    public Label lootType = null!;
    public Label lootAmount = null!;
    public Sprite moneyIcon = null!;
    public Image adIcon = null!;
    public Image lootIcon = null!;
    public Button Collect = null!;
    public Button NoThanks = null!;
    public bool isFreeReward;
    public Reward reward = new();

    public static UILootScreen? instance => SceneSingle<UILootScreen>.Current;

    /// <summary>The animal that opened the screen.</summary>
    public static SceneObject? fromAnimal
    {
        get => animal.Value.OrNull();
        set => animal.Value = value;
    }

    public void Show(string title, bool isFree) { } // TODO

    public void OnClickGetLoot() { } // TODO

    public void OnClickNoThanks() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UILootScreen>.Current = this;
    }

    public sealed class Reward
    {
        public Type type;
        public ResourceManager.Type resource;
        public float amount = 1000;

        public enum Type
        {
            MONEY = 0,
            RESOURCES = 1,
        }
    }
}
