/// <summary>The station where the player pays for a broken tile and then repairs it by hammering.</summary>
public sealed partial class RepairWorldSegment : Component
{
    private const float FullHealth = 100;
    private const float RepairPerHit = 10;
    private const float WorkingSpeed = 0.4f;

    public ActionTrigger? action;

    /// <summary>The repair progress.</summary>
    public Health health = null!;

    public SceneObject repairCostUI = null!;
    public Label repairCostAmountLeft = null!;
    public bool paidFor;

    /// <summary>Whether a batch of payments is under way.</summary>
    public bool animating;

    /// <summary>Whether the player stands at the station.</summary>
    public bool canPay;

    public double costToRepair;
    public double currentPaid;

    private BaseWorldSegment segment = null!;

    public void Begin(BaseCharacter character)
    {
        if (segment.state != BaseWorldSegment.State.BROKEN)
            return;
        character.speedModifier = WorkingSpeed;
        canPay = !paidFor;
    }

    public void End(BaseCharacter character)
    {
        canPay = false;
        character.speedModifier = 1;
    }

    public bool AllowUse(BaseCharacter character) => character is Player && segment.state == BaseWorldSegment.State.BROKEN;

    /// <summary>Applies one hammer hit, which repairs only once the price is paid.</summary>
    public void DoRepair(BaseCharacter character)
    {
        if (paidFor)
        {
            repairCostUI.SetActive(false);
            health.Heal(RepairPerHit);
            SoundManager.PlaySound(SoundManager.SoundEventType.CHOP_TREE);
        }
        else if (!Currencies.money.CanAfford(costToRepair - currentPaid))
        {
            UIHudScreen.moneyFlashRed();
        }
    }

    /// <summary>Restores the tile and resets the station for the next repair.</summary>
    public void OnFixed()
    {
        action!.Cancel();
        segment.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: true);
        segment.Save();
        resetSave();
        health.SetMaxHealth(FullHealth, alsoSetHP: false);
        health.SetHealth(0);
        repairCostUI.SetActive(true);
        ShowRemainingCost();
        this.After(0, action.Resume);
    }

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        health.Setup(FullHealth, onFullyHealed: OnFixed).SetHealth(0);
        action = Object
            .Add<ActionTrigger>()
            .Setup(CharacterActions.Action.REPAIR, CharacterAnimation.Type.REPAIR)
            .SetupAnimationHit(DoRepair)
            .SetupAllowUse(AllowUse)
            .SetupBeginEnd(Begin, End);
    }

    protected override void OnStarted()
    {
        costToRepair = MathF.Ceiling(segment.unlockCost * 0.25f);
        Load();
        ShowRemainingCost();
        if (paidFor)
            repairCostUI.SetActive(false);
    }
}
