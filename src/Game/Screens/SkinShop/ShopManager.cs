/// <summary>The stage of the skin shop, and what stands on it.</summary>
public sealed partial class ShopManager : Component
{
    private static readonly PerHost<EventList<CharacterManager.Skin>> skinChanged = new(static () => new EventList<CharacterManager.Skin>());

    public List<ShopSet> shopSets = [];
    public Transform DisplayModelPos = null!;
    public SceneObject? currentDisplayModel;

    public static ShopManager? instance => SceneSingle<ShopManager>.Current;

    /// <summary>Raised when the player makes an owned skin the active one.</summary>
    public static EventList<CharacterManager.Skin> onChangeSkin => skinChanged.Value;

    public void Refresh(CharacterManager.Characters character) { } // TODO

    public void SelectDisplayModel(CharacterManager.Skin skin) { } // TODO

    protected override void OnCreated() => SceneSingle<ShopManager>.Current = this;
}
