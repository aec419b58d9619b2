using Code.ZPSDKControllers;
using Driftrow.Content.Tables;
using Driftrow.Widgets;

namespace Driftrow.Content.MiniGames;

/// <summary>Adds the mini-games to the game scene.</summary>
internal static class MinigameSetup
{
    /// <summary>
    /// Builds the manager and its list of games. Call it before the rafts are built, because their tiles register zones with it.
    /// </summary>
    public static RaftMinigameManager BuildManager(WorldTables tables) =>
        new SceneObject("Mini-games").Add<RaftMinigameManager>(m => m.minigames = [.. tables.Minigames.Select(CreateMinigame)]);

    /// <summary>Builds the screens, the floats and the games on them. Call it after the HUD and the camera are built.</summary>
    public static void BuildGames(RaftMinigameManager manager, SimpleUIJoystick joystick)
    {
        manager.uiOverlayCamera = Scenes.SignCamera.Find().Object;
        manager.Object.Add<MinigameJoystickSwitch>(s => s.Joystick = joystick);
        MinigameMenu.Build();
        if (RemoteParameters.useMinigames)
            Floats.Build(manager.Transform);

        foreach (var content in MinigameCatalog.All)
            content.BuildShared();
        foreach (var minigame in manager.minigames)
            BuildGame(minigame);
    }

    // Built inside a template, so that no component starts before the tree is deactivated.
    private static void BuildGame(RaftMinigame minigame) =>
        new Template(
            minigame.id.ToString(),
            () =>
            {
                var holder = new SceneObject(minigame.id.ToString());
                if (MinigameCatalog.Of(minigame.id)?.BuildGame(minigame) is not { } game)
                    return holder;
                game.SetActive(false);
                game.Transform.SetParent(holder.Transform, keepWorld: false);
                minigame.gameScene = game;
                return holder;
            }
        ).Build();

    private static RaftMinigame CreateMinigame(MinigameRow row) =>
        new()
        {
            id = row.Id,
            icon = Icons.Of(row.Icon),
            title = row.Title,
            replayType = row.Replay,
            cooldownMinutes = row.Minutes,
        };
}
