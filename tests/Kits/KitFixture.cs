/*
 * Starts the app without a first scene, registers the kits, loads the scene a test names and runs
 * half a second. Restart replaces App, so it must be read anew afterwards.
 */
namespace Driftrow.Tests.Kits;

/// <summary>An app in which the kits' scenes are registered.</summary>
public abstract class KitFixture : IDisposable
{
    protected HeadlessApp App { get; private set; } = new();

    public void Dispose() => App.Dispose();

    protected void Open(string scene)
    {
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        KitCatalog.Register();
        Scenes.Load(scene);
        App.Run(0.5);
    }

    protected void Restart(string scene)
    {
        App = App.Restart();
        Open(scene);
    }
}
