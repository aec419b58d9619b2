using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.StandIns;
using Norvella;

namespace Driftrow.Tests;

internal static class RealStart
{
    /// <summary>Starts the game as its program does, with the real services, and waits until the player stands on the raft.</summary>
    public static HeadlessApp StartGame(this HeadlessApp app)
    {
        Phone.Connect();
        SdkStartUp.Begin();
        SceneCatalog.Register();
        Engine.Scenes.Load(SceneCatalog.First);
        Assert.True(app.RunUntil(static () => Engine.Scenes.Active.Path == SceneCatalog.Game, 10));
        app.Run(1);
        return app;
    }
}
