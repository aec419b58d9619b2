/// <summary>The net game: one throw over a sea of debris, the haul, the count and the payout.</summary>
public sealed class NetThrowMinigame : RaftMinigameController
{
    private const float CameraHeight = 5.3f;

    public DebrisSpawner spawner = null!;
    public NetThrowCharacter netCharacter = null!;

    [SetAtRuntime]
    public Transform net = null!;

    // The net game has no placements of its own for these two ads.
    private readonly CollectChoice collectChoice = new("RV_MINIGAME_FISHING_COLLECT", "I_MINIGAME_FISHING_COLLECT");

    /// <summary>The game that was started last.</summary>
    public static NetThrowMinigame? activeGame => SceneSingleton<NetThrowMinigame>.Current;

    public override void StartMinigame()
    {
        Player.instance?.Object.SetActive(false);
        SceneSingleton<NetThrowMinigame>.Current = this;

        // The skin builds a new model, with its own animator and net.
        netCharacter.Get<MinigameCharacter>()!.WearPlayerSkin();
        netCharacter.anim = netCharacter.Get<CharacterSkin>()!.customModel!.Get<Animator>()!;
        NetObject.SetNet(this);
        collectChoice.Reset();
        Follow(netCharacter.Transform, -9.72f);
        UINetThrowGame.instance?.Show();
        UIHudScreen.instance?.HideInstant();
    }

    /// <summary>The handler of the two collect buttons; only the first call of a game counts.</summary>
    public void collect(bool isTimesThree) =>
        collectChoice.CollectMoney(isTimesThree, FishingNet.money, static () => activeGame?.EndMinigame());

    public void EndMinigame()
    {
        netCharacter.DoReset();
        UINetThrowGame.instance?.HideCollectButton();
        UINetThrowGame.instance?.Hide();
        UIHudScreen.instance?.Show();
        RaftMinigameManager.EndMinigame();
    }

    // Subscribed only while enabled: the events are static, and the game on the other float must not take the camera.
    protected override void OnEnabled()
    {
        NetThrowCharacter.onThrowBegin.Add(FollowNetOut);
        NetThrowCharacter.OnBeginCount.Add(ShowCatch);
        NetThrowCharacter.onFinished.Add(OfferCollect);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        NetThrowCharacter.onThrowBegin.Remove(FollowNetOut);
        NetThrowCharacter.OnBeginCount.Remove(ShowCatch);
        NetThrowCharacter.onFinished.Remove(OfferCollect);
        Player.instance?.Object.SetActive(true);
        BorrowedCamera.GiveBack(this, snap: true);
    }

    private void FollowNetOut() => Follow(net, -15);

    private void ShowCatch() => Follow(net, 7, snap: true);

    private void OfferCollect() => UINetThrowGame.instance?.ShowCollectButton();

    /// <summary>
    /// Makes the camera follow a target. The throw is perpendicular to the drift; only the FORWARD and LEFT drifts are supported.
    /// </summary>
    /// <param name="target">The object that the camera follows.</param>
    /// <param name="offsetAlongThrow">The camera's offset from the target, along the direction of the throw.</param>
    /// <param name="snap">Whether the camera moves instantly instead of smoothly.</param>
    private void Follow(Transform target, float offsetAlongThrow, bool snap = false)
    {
        if (spawner.direction == DebrisSpawner.Direction.FORWARD)
            BorrowedCamera.Take(this, target, new Vector3(offsetAlongThrow, CameraHeight, 0), snap: snap);
        else if (spawner.direction == DebrisSpawner.Direction.LEFT)
            BorrowedCamera.Take(this, target, new Vector3(0, CameraHeight, offsetAlongThrow), snap: snap);
    }
}
