/// <summary>The screen of the net game: the instruction, the size and value of the catch, and the collect buttons.</summary>
public sealed class UINetThrowGame : UICollectGameScreen
{
    public Label instructions = null!;
    /// <summary>
    /// NetObject hands this label and totalText to the net when it is enabled, and the net then
    /// writes the piece count and the money into them.
    /// </summary>
    public Label moneyText = null!;
    public Label totalText = null!;

    public static UINetThrowGame? instance => SceneSingleton<UINetThrowGame>.Current;

    protected override string CollectPlacement => "RV_MINIGAME_NETTHROW_COLLECT";

    public override void Show()
    {
        instructions.Text = "TAP TO THROW!";
        base.Show();
    }

    /// <summary>
    /// Subscribes from creation to destruction, not per Show. Setting Current here lets NetObject
    /// find the labels; a holder enabled earlier finds no screen and leaves its net's labels unset.
    /// </summary>
    protected override void OnCreated()
    {
        NetThrowCharacter.onThrowBegin.Add(ClearInstructions);
        NetThrowCharacter.onNetLand.Add(AskToSteer);
        NetThrowCharacter.onFinished.Add(ClearInstructions);
        SceneSingleton<UINetThrowGame>.Current = this;
        base.OnCreated();
    }

    /// <summary>
    /// The events are static and outlive the screen, so a handler left behind would still write to
    /// the destroyed screen's label.
    /// </summary>
    protected override void OnDestroyed()
    {
        NetThrowCharacter.onThrowBegin.Remove(ClearInstructions);
        NetThrowCharacter.onNetLand.Remove(AskToSteer);
        NetThrowCharacter.onFinished.Remove(ClearInstructions);
    }

    private void ClearInstructions() => instructions.Text = "";

    private void AskToSteer() => instructions.Text = "SLIDE TO CATCH";
}
