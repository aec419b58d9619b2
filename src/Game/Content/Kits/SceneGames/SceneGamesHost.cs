/*
 * Each frame, points the CameraFollow on its own object at the current mini-game, and shows
 * RetryDialog when onGameFail fires. Retry hides the dialog, reloads the games, and loads one from
 * the callback.
 */
namespace Driftrow.Content.Kits.SceneGames;

/// <summary>On the camera of the global scene: follows the current game, and offers a new try after a failure.</summary>
internal sealed class SceneGamesHost : Component
{
    public SceneObject RetryDialog { get; set; } = null!;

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
        // Without a manager there is no current game to read, so the scenes are searched for one.
        var game = MiniGameManager.instance == null ? Engine.Scenes.FindFirst<MiniGame>() : MiniGameManager.currentGame;
        var follow = Get<CameraFollow>()!;
        if (game == null) return;

        if (follow.target == null) follow.RefreshInstant(game.Transform.Position);
        follow.target = game.Transform;
    }

    private void OfferRetry(MiniGame.EventContext context) => RetryDialog.SetActive(true);
}
