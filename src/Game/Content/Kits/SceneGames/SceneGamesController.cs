namespace Driftrow.Content.Kits.SceneGames;

/// <summary>Makes the global scene's camera follow the current game, and offers a retry after a failure.</summary>
internal sealed class SceneGamesController : Component
{
    public SceneObject RetryDialog { get; set; } = null!;

    /// <summary>The point that the camera follows.</summary>
    public Transform Focus { get; set; } = null!;

    public void Retry()
    {
        RetryDialog.SetActive(false);
        var manager = MiniGameManager.instance!;
        manager.ReloadGames(() => manager.LoadMiniGame());
    }

    protected override void OnCreated() => MiniGameManager.onGameFail.Add(OfferRetry);

    protected override void OnDestroyed() => MiniGameManager.onGameFail.Remove(OfferRetry);

    protected override void OnFrame()
    {
        var game = MiniGameManager.instance == null ? Engine.Scenes.FindFirst<MiniGame>() : MiniGameManager.currentGame;
        var follow = Get<CameraFollow>()!;
        if (game == null)
            return;

        // During a transition the camera follows the boat, which is not below the new game's root.
        var boat = MiniGameManager.instance?.objectTransitions.Find(item => item.IsAlive() && !item.Transform.IsBelow(game.Transform));
        Focus.Position = new Vector3((boat?.Transform ?? game.Transform).Position.X, 0, 0);
        if (follow.target == null)
            follow.RefreshInstant(Focus.Position);
        follow.target = Focus;
    }

    private void OfferRetry(MiniGame.EventContext context) => RetryDialog.SetActive(true);
}
