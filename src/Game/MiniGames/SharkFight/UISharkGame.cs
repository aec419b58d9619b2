/// <summary>The screen of the shark fight, with displays for the shark's health, praise and an amount of money.</summary>
public sealed class UISharkGame : UIBaseScreen
{
    public Label bigMoney = null!;

    public static UISharkGame? instance => SceneSingleton<UISharkGame>.Current;

    public void ShowGoodJob(bool show) => anim?.SetBool("GoodJob", show);

    public void ShowSharkHealth(bool show) => anim?.SetBool("SharkHealth", show);

    public void ShowBigMoney(bool show) => anim?.SetBool("BigMoney", show);

    public void SetBigMoney(double amount) => bigMoney.Text = "+" + Currency.Format(amount);

    protected override void OnCreated()
    {
        SceneSingleton<UISharkGame>.Current = this;
        base.OnCreated();
    }
}
