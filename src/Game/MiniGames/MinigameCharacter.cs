using ID = RaftMinigame.ID;

/// <summary>The character that replaces the player in a mini-game. Binds the current skin's model to the game and shows its tool.</summary>
public class MinigameCharacter : BaseCharacter
{
    public ID type;

    /// <summary>Builds the model of the player's current skin, and binds it to the game.</summary>
    public void WearPlayerSkin() =>
        Get<CharacterSkin>()!.SetSkin(CharacterManager.instance?.GetCharacter(CharacterManager.Characters.PLAYER)?.activeSkin);

    public override void UpdateAnimation(CharacterAnimation newAnimation) => forceAnimObject();

    public void forceAnimObject()
    {
        if (Get<CharacterSkin>()?.customModel.OrNull()?.Object.Get<CharacterAnimation>() is not { } model)
            return;
        switch (type)
        {
            case ID.FISHING or ID.FISHING_2:
                Get<FishingCharacter>()!.anim = model.Get<Animator>();
                ShowTool(model, CharacterAnimation.Type.FISHING);
                break;
            case ID.DIVING or ID.DIVING_2:
                Get<DivingCharacter>()!.anim = model.Get<Animator>();
                ShowTool(model, CharacterAnimation.Type.DIVING);
                break;
            case ID.NET_THROW or ID.NET_THROW_2:
                ShowTool(model, CharacterAnimation.Type.NET_THROW);

                // A model that was created while its game was inactive has no animator yet.
                if (model.Object.IsActive)
                    model.SetAnimation(CharacterAnimation.Type.NET_THROW, isBase: true);
                break;
        }
    }

    // Skips the base class's set-up: this character has no inventory, actions or thoughts.
    protected override void OnCreated() { }

    protected override void OnStarted()
    {
        RaftMinigameManager.onMinigameStarted.Add(forceAnimObject);
        this.After(0, () => animation = GetInChildren<CharacterAnimation>());
    }

    protected override void OnDestroyed() => RaftMinigameManager.onMinigameStarted.Remove(forceAnimObject);

    private static void ShowTool(CharacterAnimation model, CharacterAnimation.Type work) =>
        model.data.Find(entry => entry.type == work)?.rightHandEquip.OrNull()?.SetActive(true);
}
