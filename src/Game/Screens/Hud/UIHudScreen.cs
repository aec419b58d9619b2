/// <summary>What is always on the screen: goods, money, the map button, warnings.</summary>
public sealed class UIHudScreen : UIBaseScreen
{
    public UIInventoryDisplay inventoryDisplay = null!;
    public SceneObject mapButton = null!;
    public SceneObject sharkAttackWarning = null!;
    public SceneObject vipTimerUI = null!;
    public bool useFlashingBorderForSharkAttack;
    public Animator moneyAnimator = null!;

    public static UIHudScreen? instance => SceneSingle<UIHudScreen>.Current;

    public static void moneyFlashRed() { } // TODO

    public void ShowTimer(bool active) => vipTimerUI.SetActive(active);

    public void SetSharkAttack(bool active) { } // TODO

    public void CanShowMap() { } // TODO

    protected override void OnCreated()
    {
        SceneSingle<UIHudScreen>.Current = this; // TODO
        base.OnCreated();
    }
}
