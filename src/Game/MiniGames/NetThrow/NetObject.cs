/// <summary>Holds a character's casting net and binds it to the running net game.</summary>
public sealed class NetObject : Component
{
    private static readonly PerHost<NetThrowMinigame?> boundGame = new();

    public FishingNet net = null!;

    /// <summary>The holder that was enabled last.</summary>
    public static NetObject? instance => SceneSingleton<NetObject>.Current;

    public static NetThrowMinigame? minigame => boundGame.Value;

    /// <summary>Assigns the net of <see cref="instance"/> to a game and its thrower.</summary>
    public static void SetNet(NetThrowMinigame game)
    {
        var net = instance!.net;
        boundGame.Value = game;
        game.net = net.Transform;
        game.netCharacter.net = net;
        game.netCharacter.hand = net.Transform.Parent!;
        game.netCharacter.Refresh();
    }

    protected override void OnEnabled()
    {
        SceneSingleton<NetObject>.Current = this;
        if (UINetThrowGame.instance is { } screen)
        {
            net.moneyText = screen.moneyText;
            net.totalMoney = screen.totalText;
        }
    }

    protected override void OnStarted() => RaftMinigameManager.onMinigameEnded.Add(SwitchOff);

    protected override void OnDestroyed() => RaftMinigameManager.onMinigameEnded.Remove(SwitchOff);

    private void SwitchOff() => Object.SetActive(false);
}
