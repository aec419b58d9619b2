using Code.ZPSDKControllers;
using Driftrow.Content.Tables;
using Driftrow.Widgets;

namespace Driftrow.Content.MiniGames;

/// <summary>Adds the mini-games to the game scene.</summary>
internal static class MinigameSetup
{
    /// <summary>The manager with its records. Comes before the rafts, whose tiles register their zones with it.</summary>
    public static RaftMinigameManager BuildManager(WorldTables tables) =>
        new SceneObject("Mini-games").Add<RaftMinigameManager>(m => m.minigames = [.. tables.Minigames.Select(Record)]);

    /// <summary>The screens, the floats and the games on them. Comes after the HUD and the camera.</summary>
    public static void BuildGames(RaftMinigameManager manager, SimpleUIJoystick joystick)
    {
        manager.uiOverlayCamera = Scenes.SignCamera.Find().Object;
        manager.Object.Add<MinigameJoystickSwitch>(s => s.Joystick = joystick);
        MinigameChoice.Build();
        if (RemoteParameters.useMinigames)
            Floats.Build(manager.Transform);

        foreach (var content in MinigameCatalog.All)
            content.BuildShared();
        foreach (var minigame in manager.minigames)
            BuildGame(minigame);
    }

    // In a template, so that nothing in the tree starts before it is switched off.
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

    private static RaftMinigame Record(MinigameRow row) =>
        new()
        {
            id = row.Id,
            icon = Icons.Of(row.Icon),
            title = row.Title,
            replayType = row.Replay,
            cooldownMinutes = row.Minutes,
        };
}
