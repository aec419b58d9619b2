using ID = RaftMinigame.ID;

/// <summary>The player's double inside a mini-game. Binds the model of the current skin to the game and gives it its tool.</summary>
public class MinigameCharacter : BaseCharacter
{
    public ID type;

    /// <summary>Builds the model of the skin that the player wears, which also binds it.</summary>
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

                // A model that was made while its game was off has no animator yet.
                if (model.Object.IsActive)
                    model.SetAnimation(CharacterAnimation.Type.NET_THROW, isBase: true);
                break;
        }
    }

    // It has no inventory, actions or thoughts for the base class to look for.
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
