using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Norvella.WebConfigurator.Testing;

namespace Driftrow.Gallery.Pages;

/// <summary>The SDK's hidden menu above the game, as a tester sees it after the corner gesture.</summary>
public static class SecretMenu
{
    public static void Open()
    {
        Scenes.Load(SceneCatalog.First);
        new SceneObject("SecretMenu").Add<SecretTestMenu>(static menu => menu.hidden = false);
    }
}
