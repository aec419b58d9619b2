using Skin = CharacterManager.Skin;

/// <summary>Manages the skin shop's stage and the preview model on it.</summary>
public sealed partial class ShopManager : Component
{
    private static readonly PerHost<EventList<Skin>> skinChanged = new(static () => new EventList<Skin>());

    /// <summary>One set per character, in the order in which the arrow buttons step through them.</summary>
    public List<ShopSet> shopSets = [];

    public Transform DisplayModelPos = null!;
    public SceneObject? currentDisplayModel;

    public static ShopManager? instance => SceneSingleton<ShopManager>.Current;

    /// <summary>Raised when the player makes an owned skin the active one.</summary>
    public static EventList<Skin> onChangeSkin => skinChanged.Value;

    /// <summary>Puts a character on the stage, facing the player.</summary>
    public void Refresh(CharacterManager.Characters character)
    {
        if (currentDisplayModel.OrNull() is { } before)
            Scenes.Destroy(before);
        currentDisplayModel = shopSets
            .Find(set => set.character == character)
            ?.displayModel.Build(
                DisplayModelPos,
                static model =>
                {
                    model.Transform.LocalPosition = Vector3.Zero;
                    model.Transform.LocalRotation = Angles.Yaw(180);
                }
            );
    }

    public void SelectDisplayModel(Skin skin) => currentDisplayModel?.Get<CharacterSkin>()?.SetSkin(skin);

    protected override void OnCreated() => SceneSingleton<ShopManager>.Current = this;
}
