using System.Collections;

/// <summary>The HUD: carried goods, money, the map button and warnings.</summary>
public sealed class UIHudScreen : UIBaseScreen
{
    /// <summary>The map button appears when the player owns more tiles than this.</summary>
    private const int MapTileThreshold = 10;

    private const float BlinkTime = 0.5f;

    private static readonly PerHost<Routine?> flash = new();

    public UIInventoryDisplay inventoryDisplay = null!;
    public SceneObject mapButton = null!;

    /// <summary>A border around the screen that blinks during a shark attack.</summary>
    public SceneObject sharkAttackWarning = null!;

    public SceneObject vipTimerUI = null!;
    public bool useFlashingBorderForSharkAttack;

    /// <summary>The money display's animator, with the states "FlashRed" and "Gain".</summary>
    public Animator moneyAnimator = null!;

    private double lastMoney;

    public static UIHudScreen? instance => SceneSingleton<UIHudScreen>.Current;

    /// <summary>The most recently started shark warning routine.</summary>
    public static Routine? sharkFlash
    {
        get => flash.Value;
        private set => flash.Value = value;
    }

    /// <summary>Flashes the money display red to show that the player can't afford something.</summary>
    public static void moneyFlashRed() => instance?.moneyAnimator.Play("FlashRed", at: 0);

    public void ShowTimer(bool active) => vipTimerUI.SetActive(active);

    public void SetSharkAttack(bool active)
    {
        if (active)
        {
            sharkFlash = StartRoutine(sharkAttackFlash());
        }
        else if (sharkFlash != null)
        {
            StopRoutine(sharkFlash);
            sharkAttackWarning.SetActive(false);
        }
    }

    /// <summary>Shows the map button once the raft is large enough; from then on it stays.</summary>
    public void CanShowMap()
    {
        if (mapButton.ActiveSelf || BaseWorldSegment.numOwnedTiles <= MapTileThreshold)
            return;
        mapButton.SetActive(true);
        BaseWorldSegment.onWorldChanged.Remove(CanShowMap);
    }

    protected override void OnCreated()
    {
        BaseWorldSegment.onWorldChanged.Add(CanShowMap);
        mapButton.SetActive(false);
        vipTimerUI.SetActive(false);
        CanShowMap();
        SceneSingleton<UIHudScreen>.Current = this;
        base.OnCreated();
        lastMoney = Currencies.money.amount;
        Currencies.money.onChanged.Add(AnimateMoneyGain);
    }

    protected override void OnDestroyed()
    {
        BaseWorldSegment.onWorldChanged.Remove(CanShowMap);
        Currencies.money.onChanged.Remove(AnimateMoneyGain);
    }

    private IEnumerator sharkAttackFlash()
    {
        while (useFlashingBorderForSharkAttack)
        {
            yield return Wait.Seconds(BlinkTime);
            sharkAttackWarning.SetActive(!sharkAttackWarning.ActiveSelf);
        }
    }

    private void AnimateMoneyGain()
    {
        if (Currencies.money.amount > lastMoney)
            moneyAnimator.Play("Gain", at: 0);
        lastMoney = Currencies.money.amount;
    }
}
