using Driftrow.Content.Kits.Merge;
using Driftrow.Content.Kits.Painter;
using Driftrow.Content.Kits.PowerBar;
using Driftrow.Content.Kits.SceneGames;
using Driftrow.Content.Kits.Track;

namespace Driftrow.Content.Kits;

/// <summary>A playable demo scene for each game kit. The game does not use them; the gallery and the tests register them.</summary>
public static class KitCatalog
{
    public const string MergeGrid = "Merge Grid";
    public const string SceneGames = "Scene Games";
    public const string PowerBar = "Power Bar";
    public const string Track = "Track";
    public const string Painter = "Painter";

    public static void Register()
    {
        Engine.Scenes.Register(MergeGrid, MergeScene.Build);
        Engine.Scenes.Register(SceneGames, SceneGamesScene.Build);
        Engine.Scenes.Register(PowerBar, PowerBarScene.Build);
        Engine.Scenes.Register(Track, TrackScene.Build);
        Engine.Scenes.Register(Painter, PainterScene.Build);
        SceneGamesScene.RegisterGames();
    }
}
