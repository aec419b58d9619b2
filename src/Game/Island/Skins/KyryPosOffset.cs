/*
 * Keeps the target at one of two local positions, depending on the player's skin. Changes arrive
 * through ShopManager.onChangeSkin, while a delayed check after the start covers the skin that was
 * saved earlier.
 */
using Skin = CharacterManager.Skin;

/// <summary>Moves a transform to an alternative position while the player wears the "Seafarer" skin.</summary>
public sealed class KyryPosOffset : Component
{
    private const float InitialCheckDelay = 5;

    public Vector3 posWhenKyryActive;
    public Vector3 posWhenKyryInActive;
    public Transform target = null!;

    protected override void OnCreated() => ShopManager.onChangeSkin.Add(UpdatePosition);

    protected override void OnStarted() =>
        this.After(
            InitialCheckDelay,
            () =>
            {
                if (CharacterManager.instance?.GetCharacter(CharacterManager.Characters.PLAYER)?.activeSkin is { } skin)
                    UpdatePosition(skin);
            }
        );

    protected override void OnDestroyed() => ShopManager.onChangeSkin.Remove(UpdatePosition);

    private void UpdatePosition(Skin skin)
    {
        // Without this check, a skin change of another character would move the target to
        // posWhenKyryInActive.
        if (skin.character == CharacterManager.Characters.PLAYER)
            target.LocalPosition = skin.ID == "Seafarer" ? posWhenKyryActive : posWhenKyryInActive;
    }
}
