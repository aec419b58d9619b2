namespace Driftrow.Content.Scenes;

/// <summary>Registers the game's scenes under their paths.</summary>
public static class SceneCatalog
{
    /// <summary>The scene the program begins with.</summary>
    public const string First = Launch.Path;

    /// <summary>The scene that follows the launch.</summary>
    public const string Game = GameScene.Path;

    public static void Register()
    {
        Engine.Scenes.Register(Launch.Path, Launch.Build);
        Engine.Scenes.Register(GameScene.Path, GameScene.Build);
    }
}
