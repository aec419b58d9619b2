/// <summary>
/// An older collect screen of the net game. No scene places it: it would pay the net's money in addition to the game's own
/// collect buttons.
/// </summary>
public sealed class UICollectScreen : UIBaseScreen
{
    public Button collectButton = null!;
    public Label moneyText = null!;

    public override void Show()
    {
        collectButton.Interactable = true;
        moneyText.Text = Currency.Format(FishingNet.money);
        base.Show();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        collectButton.Clicked.Add(Collect);
        NetThrowCharacter.onTapToStart.Add(Show);
    }

    protected override void OnDestroyed() => NetThrowCharacter.onTapToStart.Remove(Show);

    private void Collect()
    {
        collectButton.Interactable = false;
        Currencies.money.Add(FishingNet.money);
        Hide();
    }
}
