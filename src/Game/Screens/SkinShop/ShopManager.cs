using static CharacterManager;

/// <summary>The stage of the skin shop, and what stands on it.</summary>
public sealed partial class ShopManager : Component
{
    private static readonly PerHost<EventList<Skin>> skinChanged = new(static () => new EventList<Skin>());

    /// <summary>In the order of the arrows.</summary>
    public List<ShopSet> shopSets = [];

    public Transform DisplayModelPos = null!;
    public SceneObject? currentDisplayModel;

    public static ShopManager? instance => SceneSingle<ShopManager>.Current;

    /// <summary>Raised when the player makes an owned skin the active one.</summary>
    public static EventList<Skin> onChangeSkin => skinChanged.Value;

    public void Refresh(Characters character)
    {
        Scenes.Destroy(currentDisplayModel);
        currentDisplayModel = shopSets.Find(set => set.character == character)?.displayModel.Build(
            DisplayModelPos,
            static model => (model.Transform.LocalPosition, model.Transform.LocalAngles) = (Vector3.Zero, new Vector3(0, 180, 0)));
    }

    public void SelectDisplayModel(Skin skin) => currentDisplayModel.OrNull()?.GetInChildren<CharacterSkin>()?.SetSkin(skin);

    protected override void OnCreated() => SceneSingle<ShopManager>.Current = this;
}
