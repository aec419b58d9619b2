using Skin = CharacterManager.Skin;

/// <summary>Moves a transform to an alternative position while the player wears the "Seafarer" skin.</summary>
public sealed class KyryPosOffset : Component
{
    private const float FirstLook = 5;

    public Vector3 posWhenKyryActive;
    public Vector3 posWhenKyryInActive;
    public Transform target = null!;

    protected override void OnCreated() => ShopManager.onChangeSkin.Add(Place);

    protected override void OnStarted() =>
        this.After(
            FirstLook,
            () =>
            {
                if (CharacterManager.instance?.GetCharacter(CharacterManager.Characters.PLAYER)?.activeSkin is { } skin)
                    Place(skin);
            }
        );

    protected override void OnDestroyed() => ShopManager.onChangeSkin.Remove(Place);

    private void Place(Skin skin)
    {
        if (skin.character == CharacterManager.Characters.PLAYER)
            target.LocalPosition = skin.ID == "Seafarer" ? posWhenKyryActive : posWhenKyryInActive;
    }
}
