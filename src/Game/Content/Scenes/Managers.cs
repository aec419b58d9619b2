using Driftrow.Content.Effects;
using Driftrow.Content.Interface;
using Driftrow.Content.Sounds;

namespace Driftrow.Content.Scenes;

/// <summary>
/// Builds the scene's shared managers: game state, sounds, effects, notifications, ad placements, portraits and the camera.
/// </summary>
public static class Managers
{
    /// <summary>All ad placements of the game.</summary>
    private static readonly string[] placements =
    [
        "I_COLLECT",
        "RV_UnaffordableUpgrade",
        "RV_LootAnimal",
        "RV_Offline",
        "RV_GoldenTool",
        "RV_MoraleBoost",
        "RV_TidalWave",
        "RV_VIPIsland",
        "RV_SHOP_UNLOCK",
        "RV_BOOST_SHOP_ITEM",
        "RV_MINIGAME_DIVING",
        "RV_MINIGAME_FISHING",
        "RV_MINIGAME_NETTHROW",
        "RV_MINIGAME_COOKING",
        "RV_MINIGAME_TREESHAKE",
        "RV_MINIGAME_DIVING_COLLECT",
        "RV_MINIGAME_FISHING_COLLECT",
        "RV_MINIGAME_NETTHROW_COLLECT",
        "RV_MINIGAME_COOKING_COLLECT",
        "I_MINIGAME_DIVING_COLLECT",
        "I_MINIGAME_FISHING_COLLECT",
        "I_MINIGAME_COOKING_COLLECT",
    ];

    /// <param name="player">The camera's target.</param>
    /// <param name="hud">The HUD's canvas.</param>
    public static GameManager Build(Transform player, Canvas hud)
    {
        EnsureSoundManager();
        new SceneObject("Effects").Add<FXManager>(EffectTable.Fill);
        new SceneObject("Reminders").Add<NotificationManager>(ConfigureNotifications);
        new SceneObject("Analytics").Add<QVNAnalyticsManager>();
        new SceneObject("Placements").Add<AdVariantDatabase>(d =>
            d.list = [.. placements.Select(static name => new AdVariant { type = name })]
        );
        AdBreak.Build();
        BuildIconRenderer();
        BuildMainCamera(player);
        return new SceneObject("Game").Add<GameManager>(m => m.mainCanvas = hud.Object);
    }

    /// <summary>
    /// Creates the sound manager, which persists across scenes, unless it exists already. Applies the player's mute setting.
    /// </summary>
    public static void EnsureSoundManager()
    {
        if (SoundManager.instance != null)
            return;
        new SceneObject("Sounds").Add<SoundManager>(manager =>
        {
            manager.soundEvents = SoundTable.Load();
            if (Preferences.GetInt("sound_enabled", 1) == 0)
                manager.audioMixerGroup.Set(Mixer.MasterVolume, Mixer.SilenceDecibels);
        });
    }

    private static void ConfigureNotifications(NotificationManager manager)
    {
        manager.notificiations =
        [
            Message("Your raft misses you", "The waves are calm and there is work to do. Come aboard!"),
            Message("Land ho!", "A new tile is only a few coins away."),
            Message("The crew is waving", "Your helpers have something to show you."),
        ];
        manager.resourcesFullNotifications = Message("The barn is full", "Collect your goods before the seagulls do!");
    }

    private static NotificationManager.NotificationText Message(string title, string text) => new() { title = title, text = text };

    /// <summary>Builds the icon renderer and its camera, high above the world so that the world is out of view.</summary>
    private static void BuildIconRenderer()
    {
        var root = new SceneObject("Portraits") { Transform = { LocalPosition = new Vector3(0, 500, 0) } };
        var camera = new SceneObject("Camera", root.Transform) { Transform = { LocalAngles = new Vector3(28, 28, 0) } }.Add<Camera>(c =>
        {
            c.IsOrthographic = true;
            c.Near = 0.5f;
            c.Far = 30;
            c.Background = Color.White.WithAlpha(0);
            c.Daylight = new Daylight();
            // This camera only renders icons on demand, never to the window.
            c.Enabled = false;
        });
        // Models face +z, away from the camera, so the mount turns them around.
        var mount = new SceneObject("Mount", root.Transform) { Transform = { LocalAngles = new Vector3(0, 190, 0) } };
        root.Add<IconRenderer>(r =>
        {
            r.camera = camera;
            r.mount = mount.Transform;
        });
    }

    private static void BuildMainCamera(Transform player)
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" };
        SignCamera.Attach(
            camera.Add<Camera>(c =>
            {
                c.IsMain = true;
                c.LayerMask = ~Layers.Mask("UnderWater");
            })
        );
        camera.Add<CameraFollow>(f =>
        {
            f.target = player;
            f.offset = new Vector3(0, 15, -10);
        });
    }
}
